/*
 * Paints four scenes of one countryside: a scarecrow field, a crooked orchard, a giant stone
 * doorway and a roadside. Each calls Country first for sky, hills and ground, adds its own things
 * from far to near, and ends with Sun, whose light must lie over the finished picture. Barley and
 * AppleTree are shared by several scenes, while Hill, Birds and Straw serve Country alone. Nothing
 * is kept between calls, so the scenes can be drawn in any order, each on its own brush.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Open country on a bright morning: barley, orchards, hedges, and the one step of a very large stair.</summary>
internal static class Barleydown
{
    /// <summary>
    /// Haze for whatever stands far off: mountains, mist, hills, and the stones of the doorstep.
    /// The two boulders in that scene's foreground go without it.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#EFE6CB");

    /// <summary>The scarecrow minds its own business.</summary>
    public static void ScarecrowField(Brush brush)
    {
        Country(brush);
        // The first of two passes. The scarecrows go between them, so that stalks stand both
        // behind and before them.
        Barley(brush, 700, 262, 300, 26);
        brush.Scarecrow((1010, 284), 124, Palette.Of("#5E7F95"));
        brush.Scarecrow((250, 274), 82, Palette.Of("#8A6646"));
        Barley(brush, 620, 272, 318, 34);
        brush.Verges(Palette.Of("#A9B46A"), 520, 690);
        // Farther tree first on each side, and both lean towards the middle, which leaves the
        // centre open.
        foreach (var (x, y, height, lean) in new[] { (-40f, 420f, 290f, .16f), (-150, 600, 400, .2f), (1330, 430, 300, -.16f), (1450, 620, 410, -.2f) })
            AppleTree(brush, (x, y), height, lean);

        brush.PaperLantern((972, 206), 15, Palette.Of("#E3B04B"), .9f);
        Sun(brush);
    }

    /// <summary>No tree in it stands straight. The boars know why, and come only to fight.</summary>
    public static void BentOrchard(Brush brush)
    {
        Country(brush, "#DDD9A2", "#9DB073");
        for (var row = 0; row < 3; row++)
        {
            // The rows hold 11, 9 and 7 trees, fewer as they come nearer and grow larger.
            for (var i = 0; i < 11 - row * 2; i++)
            {
                // The same 1760 is shared out in each row, so trees stand 160, about 196 and about
                // 251 apart. The half added to i puts each one in the middle of its share.
                var step = 1760f / (11 - row * 2);
                var x = Stage.Left + step * (i + .5f) + brush.Sway(16);
                // The far row runs right across, while the nearer ones leave a clearing: row 1
                // keeps 280 away from the middle and row 2 keeps 410. Neighbours lean opposite
                // ways, and adding row to i switches the pattern from one row to the next.
                if (row == 0 || MathF.Abs(x - 640) > 150 + row * 130)
                    AppleTree(brush, (x, 240 + row * 22), 74 + row * 38, (i + row) % 2 == 0 ? .34f : -.3f);
            }
        }

        brush.Verges(Palette.Of("#9CB065"), 500, 680);
        foreach (var (x, y, height, lean) in new[] { (-70f, 440f, 330f, .36f), (-200, 660, 430, .4f), (1350, 450, 330, -.36f), (1484, 670, 430, -.4f) })
            AppleTree(brush, (x, y), height, lean);

        for (var i = 0; i < 60; i++)
        {
            // One draw sets place and size together, so fallen apples look right for their
            // distance: share 0 gives y 300, radius 2.5 and at least 480 from the middle; share 1
            // gives y 700, radius 6.5 and at least 700.
            var share = brush.Chance();
            var side = i % 2 == 0 ? -1 : 1;
            brush.Dot((640 + side * (480 + share * 220 + brush.Between(0, 120)), 300 + share * 400), 2.5f + share * 4, Palette.Of("#C9402F"));
        }

        brush.PaperLantern((1050, 182), 17, Palette.Of("#C2452F"), .9f);
        Sun(brush);
    }

    /// <summary>Four stones and a lintel, each as high as a house. Somebody answers the door.</summary>
    public static void GiantsDoorstep(Brush brush)
    {
        Country(brush);
        // The shadow goes down before the stones, or it would darken them instead of the ground.
        brush.Wash(Shape.Oval((640, 266), 620, 40), Palette.Ink.Thin(.3f), 12, .3f, 0);
        brush.Boulder((486, 262), 96, 196, Palette.Of("#B1AB98"), .08f, Air);
        brush.Boulder((794, 262), 102, 190, Palette.Of("#B1AB98"), .08f, Air);
        // The lintel spans 414 to 868 and is painted after both uprights, so it rests on their
        // tops.
        brush.Rock([(414, 92), (440, 52), (530, 36), (650, 30), (770, 40), (850, 56), (868, 90), (790, 104), (480, 106)], Palette.Of("#BDB7A4"), .06f, Air);
        // The dark opening is painted over the stones, and the strip of light over the opening, so
        // a door seems to stand ajar. Both reach down to 262, where the steps then cover their
        // lower ends.
        brush.Fill(Shape.Sharp((538, 262), (544, 108), (738, 106), (742, 262)), Palette.Of("#3C332C"));
        brush.Shine(Shape.Sharp((630, 262), (630, 118), (650, 118), (650, 262)), Palette.Of("#FFB85A").Thin(.9f), 9);
        for (var i = 0; i < 3; i++)
        {
            // Each step is 100 wider and 20 lower than the one before: 380, 480 and 580 wide, with
            // tops at 214, 234 and 254. Painting the highest first lets each lower step overlap
            // the one behind it.
            var half = 190 + i * 50f;
            var top = 214 + i * 20f;
            brush.Rock(
                [(640 - half, top + 24), (640 - half + 6, top + 3), (640 - half * .5f, top), (640, top - 2), (640 + half * .5f, top + 1), (640 + half - 5, top + 3), (640 + half, top + 24), (640, top + 28)],
                Palette.Of("#C4BEAA"), .04f, Air);
        }

        // A reach of 900 keeps the stalks at least 468 from the middle, well clear of the widest
        // step, which ends at 290.
        Barley(brush, 900, 272, 312, 30);
        brush.Verges(Palette.Of("#A9B46A"), 530, 720);
        brush.Boulder((-20, 430), 190, 130, Palette.Of("#B1AB98"));
        brush.Boulder((1310, 440), 200, 150, Palette.Of("#B1AB98"));
        AppleTree(brush, (-160, 560), 380, .12f);
        AppleTree(brush, (1450, 570), 380, -.12f);
        brush.Standing("leather-boot", (-40, 734), 210, Palette.Of("#8A5E3C"), 5);
        // The lamp glow goes on after the stones and the ground so that it spills over them from
        // the door.
        brush.Lamplight((640, 280), 330, Palette.Of("#FFB85A").Thin(.4f));
        Sun(brush);
    }

    /// <summary>A hedge, a ditch and a good view of whoever comes.</summary>
    public static void Roadside(Brush brush)
    {
        Country(brush, "#E3D3AC", "#B0A878");
        for (var i = 0; i < 34; i++)
        {
            Spot at = (Stage.Left + i * 52 + brush.Sway(10), 262 + brush.Sway(4));
            // The hedge breaks off between 690 and 830 to let the road through, whose far end runs
            // from 712 to 806. Move the two together.
            if (MathF.Abs(at.X - 760) > 70)
                LeafyTrees.Cloud(brush, at, brush.Between(26, 40), Palette.Of(brush.Pick("#7F9F5C", "#93A863", "#6F8F52")));
        }

        // Listed down the right edge and back up the left. The road widens from 94 at the far end
        // to 360 at the bottom, which gives the depth.
        var road = Shape.Soft((712, 266), (806, 266), (790, 330), (700, 470), (690, 745), (330, 745), (440, 480), (640, 330));
        brush.Wash(road, Palette.Of("#F3E6C4").Thin(.75f), 9, .3f, 0, .01f);
        // The ruts keep to either side of one middle line and part as they come nearer, from 44
        // apart at the top to 192 at the bottom, in step with the road.
        foreach (var rut in new[] { -1, 1 })
            brush.Line([(756 + rut * 22, 272), (716 + rut * 36, 350), (572 + rut * 60, 520), (510 + rut * 96, 740)], 5, Palette.Of("#A98A5C").Thin(.3f), Pressure.Tail, .6f);
        brush.Verges(Palette.Of("#A4B167"), 520, 700);
        brush.Drawn("wooden-sign", (900, 232), 92, Palette.Of("#C79A62"), 3);
        brush.PaperLantern((934, 196), 15, Palette.Of("#E3B04B"), .9f);
        brush.Willow((-110, 500), 420, Palette.Of("#9DAF62"), .06f);
        brush.LeafyTree((1400, 480), 400, Palette.Of("#86A558"), -.1f);
        brush.Cart((1290, 689), 190, Palette.Of("#D9C8A2"));
        Sun(brush);
    }

    /// <summary>Sky, hills and bare ground: what every place here has.</summary>
    public static void Country(Brush brush, string ground = "#E6D6A6", string cloud = "#B4B67C")
    {
        brush.Heavens(Palette.Of("#F3EBD2"), Palette.Of("#9CC0C6").Thin(.85f), Palette.Of("#DDE3CC").Thin(.6f), Palette.Of("#F7E9BF").Thin(.7f));
        brush.Range((640, 176), 1900, 100, 9, .7f, Air);
        brush.Mist((640, 184), 1900, 46, .85f, Air);
        // Backs the hills so that no sky shows between their feet, the lowest of which ends at
        // 274.
        brush.Fill(Shape.Sharp((Stage.Left, 222), (Stage.Right, 222), (Stage.Right, 275), (Stage.Left, 275)), Palette.Of("#D3CB8E"));
        // Sorted by foot, far to near, as each hill covers those before it.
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
        // The floor comes after hills and houses and before the straw, which lies on it. Scenes
        // add their own things on top of both.
        brush.Floor(Palette.Of(ground), Palette.Of(cloud), Palette.Of("#C79A52"), 262);
        Straw(brush);
    }

    private static void Sun(Brush brush) => brush.Sunlight((1200, 60), 1000, Palette.Of("#FFF0B8").Thin(.34f));

    private static void Hill(Brush brush, Spot foot, float width, float height, SKColor grass)
    {
        // Five points from end to end, with the ends 12 below the foot so that the hill rises out
        // of the ground. The sway of the crest is tied to the width, up to .06 of it.
        Spot[] back = [foot + (-width / 2, 12), foot + (-width * .28f, -height * .62f), foot + (brush.Sway(width * .06f), -height), foot + (width * .27f, -height * .66f), foot + (width / 2, 12)];
        var hill = new Shape(Curve.Open(back));
        brush.Fill(hill, grass.Mix(Air, .25f));
        brush.Wash(hill, grass.Lighter(.35f).Thin(.7f), 2, .6f, 0, .01f, Fade.Down(foot.Y - height, foot.Y));
        using (brush.Inside(hill))
        {
            for (var i = 0; i < 13; i++)
            {
                // Furrows start evenly spaced, .073 of the width apart, and spread on the way
                // down: one that starts 100 from the middle ends 130 from it. The clip cuts off
                // what leaves the hill.
                var x = foot.X - width * .44f + width * .073f * i;
                brush.Line(
                    [(x, foot.Y - height), (x + (x - foot.X) * .12f, foot.Y - height * .5f), (x + (x - foot.X) * .3f, foot.Y + 12)],
                    2, grass.Darker(.4f).Thin(.38f), Pressure.Swell, .6f);
            }
        }

        // The outline waits until the clip is gone, or the outer half of its thickness would be
        // cut away.
        brush.Line(back, 2.4f, grass.Darker(.65f).Thin(.7f), roughness: .7f);
    }

    private static void Birds(Brush brush)
    {
        for (var i = 0; i < 9; i++)
        {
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
            // Rows move nearer as i grows, so each stalk may cover those behind it. The side
            // changes with each stalk, which gives both sides 310.
            var y = from + (to - from) * i / 620;
            var side = i % 2 == 0 ? -1 : 1;
            // The inner edge moves out by 1.6 for each unit nearer, so the field opens towards us
            // like a lane. Reach sets where it starts: .52 of 620 is about 322 from the middle.
            var x = 640 + side * brush.Between(reach * .52f + (y - from) * 1.6f, 870);
            var tip = new Spot(x + brush.Sway(7), y - size * brush.Between(.8f, 1.2f));
            var colour = Palette.Of(brush.Pick("#D9B650", "#E6CC74", "#B8903A", "#F0DD98"));
            brush.Line([(x, y), (x + 1, (y + tip.Y) / 2), tip], 1.7f, colour.Darker(.2f), Pressure.Even);
            // The ear hangs on the swaying tip, from a third of the size below it to 3 above, and
            // goes over the stem.
            brush.Line([tip + (-1, size * .34f), tip + (0, size * .16f), tip + (brush.Sway(3), -3)], size * .15f, colour, Pressure.Swell, .4f);
        }
    }

    private static void Straw(Brush brush)
    {
        for (var i = 0; i < 300; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(280, 715));
            // This is half the straw, laid off to both sides of its middle. It grows with y, from
            // 6.5 to about 28, so near straws look longer, and the two base angles make them
            // cross.
            var way = Spot.OnCircle((0, 0), brush.Sway(.5f) + (brush.Chance() < .5f ? 0 : 2.7f), 6 + (at.Y - 270) * .05f);
            brush.Line([at - way, at + (0, -1), at + way], 1.6f, Palette.Of(i % 3 == 0 ? "#F6E8B4" : "#A98442").Thin(.4f));
        }
    }

    private static void AppleTree(Brush brush, Spot foot, float height, float lean)
    {
        brush.LeafyTree(foot, height, Palette.Of("#86A558"), lean);
        for (var i = 0; i < 30; i++)
        {
            // The middle of the scatter follows the lean, so the fruit stays in the crown: height
            // 380 with lean .12 moves it about 36 to the right.
            var apple = foot + (lean * height * .8f + brush.Sway(height * .3f), -height * .68f + brush.Sway(height * .17f));
            // Ink, red and a small light spot up to the left, in that order; the ink shows only as
            // a thin rim.
            brush.Dot(apple, height * .0165f, Palette.Ink);
            brush.Dot(apple, height * .0135f, Palette.Of("#C9402F"));
            brush.Dot(apple + (-height * .004f, -height * .005f), height * .004f, Palette.Cream);
        }

        for (var i = 0; i < 6; i++)
            brush.Dot(foot + (brush.Sway(height * .3f), brush.Between(4, 26)), height * .013f, Palette.Of("#B93C2C"));
    }
}
