/*
 * Paints a town square from back to front, so the order of calls in Draw is the depth of the
 * scene. Sky, hills, mist and a loosely scattered row of houses come first, then the placed halls
 * with their awnings and signs, then the ground, and last the lamps and the stalls, jars and pond
 * at the sides. The helpers keep no state of their own; they share the brush, which also supplies
 * the random scatter. Positions are fixed numbers, with y growing downwards and x 640 as the
 * middle.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A small town's square: the stalls are open, the ducks have the right of way.</summary>
internal static class Duckford
{
    private static readonly SKColor Air = Palette.Of("#EFE2C8");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#F2E8D0"), Palette.Of("#93B6C0").Thin(.85f), Palette.Of("#D3DCCB").Thin(.7f), Palette.Of("#F6E6C0").Thin(.7f));
        brush.Range((300, 214), 1100, 120, 7, .7f, Air);
        brush.Range((1120, 214), 1000, 130, 6, .68f, Air);
        brush.Mist((640, 220), 1800, 50, .8f, Air);
        for (var i = 0; i < 11; i++)
            brush.House(
                (-190 + i * 170 + brush.Sway(24), 236 + brush.Sway(5)), brush.Between(86, 120), brush.Between(76, 100),
                Palette.Of(brush.Pick("#7A6F69", "#8A7466", "#6B7577")), Palette.Of("#E0D0B6"));

        House(brush, -120, 210, "#6B5A4C", open: false);
        House(brush, 96, 190, "#4F5D5F", open: true);
        House(brush, 1180, 196, "#4F5D5F", open: true);
        House(brush, 1400, 210, "#6B5A4C", open: false);
        House(brush, 330, 216, "#7A4B38", open: false);
        House(brush, 950, 216, "#7A4B38", open: false);
        // Comes last of the seven, so where the wide middle hall meets a neighbour it lies on top.
        House(brush, 640, 300, "#465259", open: true);
        brush.Awning((640, 196), 190, 26, Palette.Of("#C9503C"));
        brush.Awning((96, 214), 130, 20, Palette.Of("#4E7F6A"));
        brush.Awning((1180, 214), 130, 20, Palette.Of("#35607A"));
        Sign(brush, (520, 184), "sake-bottle", "#A93226");
        Sign(brush, (762, 184), "anvil", "#35607A");
        Sign(brush, (240, 196), "bread", "#B8892F");
        Sign(brush, (1040, 196), "sewing-needle", "#4E7F6A");

        // The ground starts at 268, the same y that House stands its halls on. Change one without
        // the other and the halls float or sink.
        brush.Floor(Palette.Of("#E4D3B3"), Palette.Of("#A98F74"), Palette.Of("#7F8B80"), 268);
        Cobbles(brush);
        brush.Verges(Palette.Of("#A9A676"), 560, 800);
        Lights(brush);
        Sides(brush);
    }

    /// <summary>
    /// Height figures follow the width, so a hall scales as a whole: 300 wide gives 84 and 90. Only
    /// that one passes 250 and gets seven bays; the others get five.
    /// </summary>
    private static void House(Brush brush, float x, float width, string roof, bool open) => brush.Hall(
        (x, 268),
        new HallPlan(width, width * .28f, width * .3f) { Bays = width > 250 ? 7 : 5, Steps = 1, Roof = Palette.Of(roof), Wall = Palette.Of("#EAD9BA"), Wood = Palette.Of("#6B4A35"), Glow = .8f, Open = open });

    private static void Sign(Brush brush, Spot top, string emblem, string colour)
    {
        brush.Line([top + (-14, -3), top + (0, -3.5f), top + (14, -3)], 3, Palette.Ink, Pressure.Even);
        brush.Seal(emblem, top + (0, 13), 25, Palette.Of(colour));
    }

    /// <summary>Round stones, laid long ago and worn flat.</summary>
    private static void Cobbles(Brush brush)
    {
        var y = 276f;
        var size = 8f;
        // Rows grow further apart as they come nearer. Size starts at 8 and gains 5.5% a row, so y
        // runs 276, 282.4, 289.15, and about thirty rows fit before 730.
        while (y < 730)
        {
            // The random start keeps the stones of successive rows from lining up. The stride is a
            // multiple of size, 18.4 to 36.8 in the first row, and must stay above zero for the
            // loop to end.
            for (var x = Stage.Left + brush.Chance() * size * 2; x < Stage.Right; x += size * brush.Between(2.3f, 4.6f))
            {
                if (brush.Chance() < .5f)
                    brush.Line(
                        Strikes.Arc((x, y), size * brush.Between(.8f, 1.15f), brush.Between(2.6f, 3.6f), brush.Between(5.4f, 6.8f), .42f),
                        1.4f, Palette.Ink.Thin(.2f), Pressure.Taper, .6f);
            }

            y += size * .8f;
            size *= 1.055f;
        }
    }

    private static void Lights(Brush brush)
    {
        // The cords share end points at (640, 116), (346, 148) and (934, 148), so the four hang as
        // one string. Move a shared point in both calls that use it.
        brush.LanternCord((346, 148), (640, 116), 6, 19, Palette.Of("#C2452F"), .95f);
        brush.LanternCord((640, 116), (934, 148), 6, 19, Palette.Of("#C2452F"), .95f);
        brush.LanternCord((346, 148), (70, 170), 5, 17, Palette.Of("#C2452F"), .9f);
        brush.LanternCord((934, 148), (1210, 170), 5, 17, Palette.Of("#C2452F"), .9f);
        // These are the x positions of the three open halls, which also carry the awnings; the
        // light has to move with them.
        foreach (var x in new[] { 96f, 640, 1180 })
            brush.Lamplight((x, 290), 260, Palette.Of("#FFC27A").Thin(.5f));
    }

    private static void Sides(Brush brush)
    {
        brush.Stall((-18, 372), 150, Palette.Of("#C9503C"));
        brush.Stall((-128, 520), 200, Palette.Of("#4E7F6A"));
        brush.Jar((66, 352), 40, Palette.Of("#A9654A"));
        brush.Jar((40, 384), 46, Palette.Of("#5E7F8A"));
        brush.Jar((-14, 590), 74, Palette.Of("#A9654A"));

        brush.Wash(Shape.Soft((1236, 392), (1330, 366), (1520, 372), (1520, 500), (1380, 512), (1262, 462)), Palette.Water.Thin(.8f), 4, .4f, .5f, .012f);
        for (var i = 0; i < 16; i++)
        {
            // Nothing clips these glints to the pond, so the ranges themselves keep them over the
            // water. A stroke reaches 18 further to either side.
            Spot at = (brush.Between(1270, 1480), brush.Between(390, 486));
            brush.Line([at + (-18, 0), at + (0, -2), at + (18, 0)], 2, Palette.Of("#F4DCB4").Thin(.6f));
        }

        // Listed from far to near, so a nearer duck overlaps one behind it. The last, at x 1226,
        // stands left of the pond's leftmost point, 1236.
        foreach (var (x, y, size, colour) in new[]
        {
            (1318f, 424f, 42f, "#FBF4E4"), (1374, 452, 48, "#E3B94E"), (1290, 456, 34, "#FBF4E4"), (1226, 512, 44, "#FBF4E4"),
        })
            brush.Drawn("duck", (x, y), size, Palette.Of(colour), 2.8f);
        brush.Willow((1440, 420), 400, Palette.Of("#9DAF62"), -.06f);
        brush.Reeds((1262, 512), 60, 16);
        brush.Reeds((1440, 540), 90, 22);
        brush.Mist((1400, 600), 360, 60, .4f, Air);
    }
}
