/*
 * Paints a snowy height above the clouds, from back to front on one brush. Draw lays sky and far
 * peaks, rolls a sea of mist over their feet, and sets two nearer peaks in front of it. The cords
 * and their pole follow, then the snowfield with its drifts, and Sides frames the view with rocks,
 * swords, pines and falling snow. Sunlight goes over the finished scene. The helpers share nothing
 * but the brush and the two colours, so depth rests wholly on the order of calls.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Above the mist. Old swords stand in the snow; nobody has come back for them.</summary>
internal static class HighRidge
{
    private static readonly SKColor Air = Palette.Of("#DCE3EA");
    private static readonly SKColor Snow = Palette.Of("#FBFAF6");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#E9ECEC"), Palette.Of("#6E93AE").Thin(.95f), Palette.Of("#B9C6D3").Thin(.9f), Palette.Of("#F6EAD6").Thin(.95f));
        foreach (var (x, y, width, height, far) in new[]
        {
            (60f, 236f, 300f, 190f, .5f), (330, 240, 240, 130, .56f), (940, 240, 260, 150, .54f), (1190, 236, 320, 210, .46f), (-140, 238, 300, 150, .5f), (1430, 238, 300, 170, .5f), (790, 242, 150, 70, .6f), (480, 242, 150, 64, .6f),
        })
            brush.Peak((x, y), width, height, far, Air, Palette.Of("#5F7F98"), Snow);

        SeaOfMist(brush);
        // These two come after the sea of mist and so rise out of it, and they take .05 where the
        // far peaks take .46 to .6. The mists below share their foot points and soften the base.
        brush.Peak((120, 276), 330, 176, .05f, Air, Palette.Of("#5F7F98"), Snow);
        brush.Peak((1170, 276), 350, 190, .05f, Air, Palette.Of("#5F7F98"), Snow);
        brush.Mist((120, 276), 420, 34, .85f);
        brush.Mist((1170, 276), 420, 34, .85f);
        Cords(brush);

        brush.Floor(Palette.Of("#E6E6E0"), Palette.Of("#A9BBC8"), Palette.Of("#E9C7A8"), 272);
        Drifts(brush);
        Sides(brush);
        brush.Sunlight((640, 230), 700, Palette.Of("#FFF6E6").Thin(.3f));
    }

    private static void SeaOfMist(Brush brush)
    {
        for (var row = 0; row < 4; row++)
        {
            for (var i = 0; i < 13; i++)
            {
                // Odd rows shift by 70, half the spacing of 140, so the banks lie like bricks and
                // the gaps of one row fall behind the next. The narrowest bank, 150, is still
                // wider than the spacing.
                Spot at = (Stage.Left + i * 140 + row % 2 * 70 + brush.Sway(30), 228 + row * 13);
                brush.Wash(Shape.Oval(at, brush.Between(150, 260), brush.Between(22, 36)), Snow.Thin(.75f), 7, .4f, .06f, .012f);
            }
        }
    }

    /// <summary>Strips of cloth on long cords. Each is a wish; the wind reads them.</summary>
    private static void Cords(Brush brush)
    {
        foreach (var (from, to) in new (Spot, Spot)[] { ((120, 112), (640, 72)), ((640, 72), (1170, 98)) })
        {
            // The middle point is dropped by 44 to make the cord sag: between (120, 112) and (640,
            // 72) it moves from (380, 92) to (380, 136).
            Spot[] cord = [from, from.Towards(to, .5f) + (0, 44), to];
            brush.Line(cord, 1.8f, Palette.Ink.Thin(.8f), Pressure.Even, .2f);
            var line = Curve.Open(cord);
            // Starting at 1 and stopping at 23 of 24 keeps the cloths off both ends, where the
            // cords meet the pole or run out.
            for (var i = 1; i < 24; i++)
            {
                var at = Curve.Along(line, i / 24f);
                // Only the lower corners sway. The upper ones stay fixed so the strip remains hung
                // on its cord.
                var cloth = Shape.Sharp(at, at + (13, .5f), at + (15 + brush.Sway(3), 18), at + (3 + brush.Sway(3), 19));
                brush.Fill(cloth, Palette.Of((i % 5) switch { 0 => "#35607A", 1 => "#F6EEDC", 2 => "#B93C2C", 3 => "#5E8F6A", _ => "#E0B040" }));
                brush.Edge(cloth, 1.2f, Palette.Ink.Thin(.8f));
            }
        }

        // The pole follows the cords to cover the point where they meet at (640, 72), and the
        // boulder follows the pole to cover its foot.
        brush.Band([(640, 276), (640, 170), (640, 60)], 9, Palette.Of("#8E6B48"), 2);
        brush.Boulder((640, 280), 120, 46, Palette.Of("#9FA9AE"));
    }

    public static void Drifts(Brush brush)
    {
        for (var i = 0; i < 60; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(284, 700));
            // Drifts grow with nearness: a reach of 29.4 at y 284 and 129.2 at y 700. The grey
            // line goes down first so the snow below can soften it.
            var reach = 26 + (at.Y - 270) * .24f;
            brush.Line([at + (-reach, 0), at + (-reach * .2f, -reach * .12f), at + (reach, reach * .04f)], 2.2f, Palette.Of("#6F879A").Thin(.26f), roughness: .6f);
            brush.Wash(Shape.Oval(at + (0, reach * .12f), reach * 1.7f, reach * .22f), Snow.Thin(.6f), 4, .3f, 0);
        }
    }

    /// <summary>
    /// Plants a sword point down: foot is where it enters the snow and top is the end of the grip.
    /// The blade takes the lower .7 and the grip the rest, all scaled by height, which must not be
    /// zero or the sword has no direction.
    /// </summary>
    private static void Sword(Brush brush, Spot foot, float height, float lean)
    {
        // Lean is a share of the height, so (88, 346) with height 74 and lean .1 ends at (95.4,
        // 272).
        var top = foot + (lean * height, -height);
        var way = (top - foot).Unit;
        brush.Wash(Shape.Oval(foot, height * .34f, height * .07f), Palette.Of("#5C7186").Thin(.5f), 3, .3f, 0);
        brush.Band([foot, foot.Towards(top, .35f), foot.Towards(top, .7f)], height * .06f, Palette.Of("#B4BEC4"), 1.7f);
        var guard = foot.Towards(top, .7f);
        brush.Band([guard + way.Turned * (height * .13f), guard, guard - way.Turned * (height * .13f)], height * .045f, Palette.Of("#8E6B48"), 1.5f);
        brush.Band([guard, guard.Towards(top, .5f), top], height * .045f, Palette.Of("#5B3E2B"), 1.4f);
        brush.Line([top, top + (height * .1f, height * .06f), top + (height * .13f, height * .24f)], height * .035f, Palette.Of("#A9543A"), Pressure.Nail);
        // Snow laid last over the foot buries the point; drawn any earlier, the blade would stand
        // on top of it.
        brush.Wash(Shape.Oval(foot + (0, 2), height * .24f, height * .06f), Snow, 2, .2f, 0);
    }

    private static void Sides(Brush brush)
    {
        brush.Rock(
            [(-250, 600), (-240, 300), (-180, 262), (-110, 300), (-50, 380), (-34, 470), (14, 560), (-4, 650), (44, 780), (0, 800), (-240, 800)],
            Palette.Of("#7F919E"));
        brush.Rock(
            [(1236, 790), (1284, 640), (1262, 560), (1316, 470), (1330, 380), (1396, 300), (1462, 256), (1530, 300), (1530, 800), (1300, 800)],
            Palette.Of("#7F919E"));
        // Snow patches are placed by hand to sit on the rocks' ledges: the one at (-176, 272)
        // covers the peak at (-180, 262). Reshape a rock and its patches need moving.
        foreach (var (x, y, width) in new[]
        {
            (-176f, 272f, 130f), (-40, 386, 70), (4, 566, 64), (1460, 266, 130), (1326, 388, 70), (1278, 646, 64), (-130, 310, 80), (1410, 304, 80),
        })
            brush.Wash(Shape.Oval((x, y), width, width * .24f), Snow, 4, .25f, .15f);
        foreach (var (x, y, height, lean) in new[]
        {
            (88f, 346f, 74f, .1f), (150, 322, 56, -.12f), (40, 440, 100, .06f), (1196, 346, 76, -.1f), (1136, 322, 56, .14f), (1244, 446, 104, -.05f),
            (70, 640, 150, .1f), (1216, 650, 150, -.12f), (30, 330, 58, .02f), (1262, 330, 58, .05f),
        })
            Sword(brush, (x, y), height, lean);
        brush.GreatPine((-120, 300), 230, .2f, .1f, Air);
        brush.GreatPine((1404, 296), 230, -.2f, .1f, Air);
        // Flakes cover the whole height from 0 to 720 and come after rocks, swords and pines, so
        // they fall in front of them.
        for (var i = 0; i < 170; i++)
            brush.Dot((brush.Between(Stage.Left, Stage.Right), brush.Between(0, 720)), brush.Between(.8f, 2.6f), Snow.Thin(brush.Between(.4f, .9f)));
        brush.Mist((0, 600), 380, 60, .5f);
        brush.Mist((1290, 610), 380, 60, .5f);
    }
}
