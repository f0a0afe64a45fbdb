/*
 * Paints a whole picture of barley fields, from the sky down to the nearest trees. Draw is the way
 * in and works from back to front, because each layer covers what was painted before it: far peaks
 * and mist, hills, houses and woods, then the floor, the barley with its scarecrows, and the trees
 * at the sides. The private helpers each paint one layer and share nothing but the brush and the
 * haze colour Air. Sunlight comes last, so it falls on all the rest.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Open country on a bright morning: barley, an orchard, and a scarecrow that minds its own business.</summary>
internal static class BarleyLand
{
    /// <summary>
    /// The haze that distant things sink into: the peaks and mist take it as it is, and the hills
    /// mix in a quarter of it.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#EFE6CB");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#F3EBD2"), Palette.Of("#9CC0C6").Thin(.85f), Palette.Of("#DDE3CC").Thin(.6f), Palette.Of("#F7E9BF").Thin(.7f));
        brush.Range((640, 176), 1900, 100, 9, .7f, Air);
        brush.Mist((640, 184), 1900, 46, .85f, Air);
        // A plain strip behind the hills, so that no sky shows between them. The lowest hill ends
        // at 262 + 12 = 274, just inside the strip's 275.
        brush.Fill(Shape.Sharp((Stage.Left, 222), (Stage.Right, 222), (Stage.Right, 275), (Stage.Left, 275)), Palette.Of("#D3CB8E"));
        // Listed by rising foot, from 226 to 262, so that nearer hills cover farther ones. Keep
        // that order when adding one.
        foreach (var (x, y, width, height, colour) in new[]
        {
            (140f, 226f, 760f, 74f, "#B9C088"), (1010, 228, 820, 84, "#AEB97F"), (560, 238, 700, 52, "#CFC67F"), (-120, 256, 620, 62, "#A9B475"), (1330, 258, 640, 66, "#C9BF74"), (640, 262, 900, 40, "#DCC878"),
        })
            Hill(brush, (x, y), width, height, Palette.Of(colour));

        brush.House((424, 212), 54, 48, Palette.Of("#8E5A48"));
        brush.House((474, 216), 44, 38, Palette.Of("#6B5A4C"));
        brush.Wood((900, 206), 220, 18, 22, 26, .2f);
        brush.Wood((170, 206), 200, 16, 18, 24, .2f);
        Birds(brush);

        brush.Floor(Palette.Of("#E6D6A6"), Palette.Of("#B4B67C"), Palette.Of("#C79A52"), 262);
        Straw(brush);
        // The scarecrows stand between two passes of barley: this one grows behind them, and the
        // nearer rows of the second hide their feet.
        Barley(brush, 700, 262, 300, 26);
        brush.Scarecrow((1010, 284), 124, Palette.Of("#5E7F95"));
        brush.Scarecrow((250, 274), 82, Palette.Of("#8A6646"));
        Barley(brush, 620, 272, 318, 34);
        brush.Verges(Palette.Of("#A9B46A"), 520, 690);
        Sides(brush);
        brush.Sunlight((1200, 60), 1000, Palette.Of("#FFF0B8").Thin(.34f));
    }

    private static void Hill(Brush brush, Spot foot, float width, float height, SKColor grass)
    {
        // The outer points lie 12 below the foot, which sinks the hill's ends into the ground.
        // Only the crest shifts at random, so that hills of like size differ.
        Spot[] back = [foot + (-width / 2, 12), foot + (-width * .28f, -height * .62f), foot + (brush.Sway(width * .06f), -height), foot + (width * .27f, -height * .66f), foot + (width / 2, 12)];
        var hill = new Shape(Curve.Open(back));
        brush.Fill(hill, grass.Mix(Air, .25f));
        brush.Wash(hill, grass.Lighter(.35f).Thin(.7f), 2, .6f, 0, .01f, Fade.Down(foot.Y - height, foot.Y));
        using (brush.Inside(hill))
        {
            for (var i = 0; i < 13; i++)
            {
                // Thirteen furrows from -.44 to about .44 of the width. Each drifts outwards by .3
                // of its distance from the middle, so they spread downhill and make the hill look
                // round; the clip trims what passes the edge.
                var x = foot.X - width * .44f + width * .073f * i;
                brush.Line(
                    [(x, foot.Y - height), (x + (x - foot.X) * .12f, foot.Y - height * .5f), (x + (x - foot.X) * .3f, foot.Y + 12)],
                    2, grass.Darker(.4f).Thin(.38f), Pressure.Swell, .6f);
            }
        }

        brush.Line(back, 2.4f, grass.Darker(.65f).Thin(.7f), roughness: .7f);
    }

    private static void Birds(Brush brush)
    {
        for (var i = 0; i < 9; i++)
        {
            // Nine birds in a loose row, 27 apart from 520 to 736 before the sway. Both wing
            // strokes meet at this point.
            Spot at = (520 + i * 27 + brush.Sway(10), 88 + brush.Sway(22));
            brush.Line([at + (-9, -4), at + (-4, -6), at], 2, Palette.Ink.Thin(.75f));
            brush.Line([at, at + (4, -6), at + (10, -4)], 2, Palette.Ink.Thin(.75f));
        }
    }

    /// <summary>Stalks behind the field, standing between two lines away from the middle.</summary>
    private static void Barley(Brush brush, float reach, float from, float to, float size)
    {
        for (var i = 0; i < 620; i++)
        {
            // Y grows with i, so later stalks stand nearer and cover the earlier ones.
            var y = from + (to - from) * i / 620;
            var side = i % 2 == 0 ? -1 : 1;
            // The bare middle widens towards us: with reach 700 and from 262, stalks keep 364 away
            // at y 262 and about 425 at y 300. A larger reach opens it further.
            var x = 640 + side * brush.Between(reach * .52f + (y - from) * 1.6f, 870);
            var tip = new Spot(x + brush.Sway(7), y - size * brush.Between(.8f, 1.2f));
            var colour = Palette.Of(brush.Pick("#D9B650", "#E6CC74", "#B8903A", "#F0DD98"));
            brush.Line([(x, y), (x + 1, (y + tip.Y) / 2), tip], 1.7f, colour.Darker(.2f), Pressure.Even);
            brush.Line([tip + (-1, size * .34f), tip + (0, size * .16f), tip + (brush.Sway(3), -3)], size * .15f, colour, Pressure.Swell, .4f);
        }
    }

    private static void Straw(Brush brush)
    {
        for (var i = 0; i < 300; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(280, 715));
            // Half a straw, longer when nearer: 6.5 at y 280 and about 28 at y 715. Adding 2.7
            // radians to half of them makes the straws cross.
            var way = Spot.OnCircle((0, 0), brush.Sway(.5f) + (brush.Chance() < .5f ? 0 : 2.7f), 6 + (at.Y - 270) * .05f);
            brush.Line([at - way, at + (0, -1), at + way], 1.6f, Palette.Of(i % 3 == 0 ? "#F6E8B4" : "#A98442").Thin(.4f));
        }
    }

    private static void Sides(Brush brush)
    {
        // Lean is positive on the left and negative on the right, so the trees bend in and frame
        // the view. On each side the farther tree comes first.
        foreach (var (x, y, height, lean) in new[] { (-40f, 420f, 290f, .16f), (-150, 600, 400, .2f), (1330, 430, 300, -.16f), (1450, 620, 410, -.2f) })
        {
            brush.LeafyTree((x, y), height, Palette.Of("#86A558"), lean);
            for (var i = 0; i < 30; i++)
            {
                // Lean moves the apples along with the crown: .16 at height 290 shifts them 37 to
                // the right.
                var apple = new Spot(x + lean * height * .8f + brush.Sway(height * .3f), y - height * .68f + brush.Sway(height * .17f));
                // The dark dot is slightly larger than the red one over it, and what is left
                // showing makes the outline.
                brush.Dot(apple, height * .0165f, Palette.Ink);
                brush.Dot(apple, height * .0135f, Palette.Of("#C9402F"));
                brush.Dot(apple + (-height * .004f, -height * .005f), height * .004f, Palette.Cream);
            }

            // Windfalls lie 4 to 26 below the foot, on the ground in front of the trunk.
            for (var i = 0; i < 6; i++)
                brush.Dot((x + brush.Sway(height * .3f), y + brush.Between(4, 26)), height * .013f, Palette.Of("#B93C2C"));
        }
    }
}
