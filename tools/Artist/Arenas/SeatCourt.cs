/*
 * Paints the court in front of a faction's hall, the drawing kept under arena.seat. Draw works
 * from back to front, since later paint covers earlier: sky, hills and mist, pines, halls and
 * wall, then the floor, and on it the steps, joints, grass and area marks. Light and the things at
 * the sides come last and lie over what is there. The halls and the wall are set evenly about x =
 * 640, the middle of the ground.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The court before a faction's hall. It belongs to whoever won it last, so it shows nobody's colours.</summary>
internal static class SeatCourt
{
    private static readonly SKColor Air = Palette.Of("#EBDCC2");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#EFE3CB"), Palette.Of("#93B4BC").Thin(.85f), Palette.Of("#D9DCC6").Thin(.6f), Palette.Of("#F5E6C2").Thin(.7f));
        brush.Range((250, 236), 980, 190, 6, .6f, Air);
        brush.Range((1090, 236), 960, 210, 6, .55f, Air);
        brush.Mist((640, 238), 1800, 62, .85f, Air);

        brush.GreatPine((500, 236), 170, .1f, .45f, Air);
        brush.GreatPine((800, 236), 160, -.12f, .45f, Air);
        var roof = Palette.Of("#46545A");
        brush.Hall((30, 262), new HallPlan(250, 54, 62) { Roof = roof });
        brush.Hall((1250, 262), new HallPlan(250, 54, 62) { Roof = roof });
        // Runs from 640 - 490 to 640 + 490; the halls drawn after it stand in front.
        Wall(brush, 150, 1130);
        brush.Hall((640, 160), new HallPlan(250, 40, 62) { Roof = roof, Bays = 5, Steps = 0 });
        brush.Hall((336, 266), new HallPlan(230, 62, 66) { Roof = roof });
        brush.Hall((944, 266), new HallPlan(230, 62, 66) { Roof = roof });
        brush.Hall((640, 278), new HallPlan(400, 76, 84) { Roof = roof, Wall = Palette.Of("#D9A381"), Bays = 7, Steps = 4 });
        brush.LanternCord((462, 176), (818, 176), 6, 15, Palette.Of("#C2452F"), .9f);

        // The horizon is 277 in place of the usual 270, just above the main hall's foot at 278.
        brush.Floor(Palette.Of("#E2D4B6"), Palette.Of("#8E9A8C"), Palette.Ochre, 277);
        Steps(brush);
        brush.Paving(Palette.Ink);
        brush.Verges(Palette.Of("#9DA573"), 500, 720);
        brush.AreaGrounds("arena.seat");
        LightAndShade(brush);
        Sides(brush);
    }

    /// <summary>The floor was drawn over the last step, so the stairs are finished on it.</summary>
    private static void Steps(Brush brush)
    {
        // Each step begins where the one above ends, and is wider: the first runs from y = 278 to
        // 285 and spreads from 128 to 133 on either side, the next starts at 285 with 137.
        for (var i = 0; i < 3; i++)
        {
            var half = 128 + i * 9f;
            var y = 278 + i * 7f;
            brush.Fill(
                Shape.Sharp((640 - half, y), (640 + half, y), (640 + half + 5, y + 7), (640 - half - 5, y + 7)),
                Palette.Of(i % 2 == 0 ? "#D6CBB0" : "#C8BC9F"));
            brush.Line([(640 - half - 5, y + 7), (640, y + 7.5f), (640 + half + 5, y + 7)], 1.7f, Palette.Ink.Thin(.6f), Pressure.Even, .4f);
        }
    }

    private static void Wall(Brush brush, float from, float to)
    {
        var wall = Shape.Sharp((from, 262), (from, 224), (to, 224), (to, 262));
        brush.Fill(wall, Palette.Of("#E6D8BA"));
        brush.Wash(wall, Palette.Of("#9A8564").Thin(.4f), 2, .7f, 0, .02f);
        brush.Band([(from, 222), ((from + to) / 2, 222), (to, 222)], 9, Palette.Of("#46545A"), 2);
        // Short strokes across the band, 11 apart; from 150 to 1130 that makes 90 of them.
        for (var x = from; x < to; x += 11)
            brush.Line([(x, 218), (x, 222), (x, 227)], 2, Palette.Ink.Thin(.6f), Pressure.Even);
    }

    /// <summary>The sun stands low at the left: long bars of light between the shadows of the trees.</summary>
    private static void LightAndShade(Brush brush)
    {
        // The shadows slant to the right and widen 2.2 times on their way down: the first is 90
        // wide at y = 300 and 198 at 730, just past the lower edge.
        foreach (var (x, width, opacity) in new[] { (60f, 90f, .2f), (330, 60, .13f), (900, 80, .12f) })
            brush.Wash(
                Shape.Sharp((x, 300), (x + width, 300), (x + width * 2.2f + 330, 730), (x + 330, 730)),
                Palette.Of("#5C5A66").Thin(opacity), 16, .4f, 0, .008f);
        brush.Sunlight((-60, 300), 900, Palette.Of("#FFE9C0").Thin(.3f));
    }

    private static void Sides(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
            brush.StoneLamp((640 + side * 470, 316), 62, .8f);

        // The trees are rooted outside 0 to 1280, in the margins that wide windows show, which
        // keeps the middle free. In each pair the one lower down is larger and painted second, so
        // it stands in front.
        brush.GreatPine((-34, 470), 400, .08f);
        brush.GreatPine((-150, 660), 520, .1f);
        brush.LeafyTree((1322, 500), 380, Palette.Of("#B9532E"), -.06f);
        brush.LeafyTree((1440, 690), 470, Palette.Of("#C9682F"), -.08f);
        for (var i = 0; i < 26; i++)
            Particles.Petal(
                brush, (brush.Between(1120, 1480), brush.Between(330, 700)), brush.Between(7, 13), brush.Between(0, 360),
                Palette.Of(i % 2 == 0 ? "#C9682F" : "#B9532E").Thin(.85f));
        brush.Mist((-60, 560), 420, 80, .5f, Air);
        brush.Mist((1360, 590), 420, 80, .45f, Air);
    }
}
