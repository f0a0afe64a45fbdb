/*
 * Paints five scenes that share one stretch of dry, stony hills. A scene hands Hills an action
 * that draws its middle distance; Hills lays sky, ridges and a mound, runs the action, then adds
 * the ground and the framing boulders and pines. When Hills returns, the scene puts its near
 * objects on top. What belongs behind the ground line therefore goes inside the action, and what
 * stands close to the viewer goes after the call. Campfire and Sword are smaller pieces placed by
 * their foot.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Dry hills with more stone than grass. What falls off a cart stays here.</summary>
internal static class Ramshorn
{
    private static readonly SKColor Air = Palette.Of("#E6DCC8");
    private static readonly SKColor Stone = Palette.Of("#B3A78F");

    /// <summary>Everyone who fell off a cart ended up here, and so did the carts.</summary>
    public static void TinkersGap(Brush brush)
    {
        Hills(brush, () =>
        {
            foreach (var (x, y, size, cloth) in new[] { (300f, 252f, 112f, "#C98A5E"), (450, 236, 84, "#7F9A86"), (860, 238, 88, "#B9783F"), (1010, 254, 116, "#8A7A9A") })
                brush.Standing("camping-tent", (x, y), size, Palette.Of(cloth), 3);
            foreach (var (x, y, size) in new[] { (180f, 262f, 96f), (1130, 264, 100), (740, 226, 56) })
                brush.Cart((x, y + 6), size, Palette.Of("#D9C8A2"));
            Campfire(brush, (640, 258), 42);
            // Strung between the x of the two outermost tents, 300 and 1010, so it has to move
            // with them.
            brush.LanternCord((300, 166), (1010, 172), 9, 14, Palette.Of("#C9802F"), .9f);
        });
        brush.Cart((-60, 509), 190, Palette.Of("#D9C8A2"));
        brush.Crate((1286, 470), 96);
        brush.Standing("cooking-pot", (1196, 404), 50, Palette.Of("#6F7678"), 3);
        brush.Cart((1400, 725), 250, Palette.Of("#D9C8A2"));
    }

    /// <summary>Robbers with kites. It works better than it sounds, until the wind drops.</summary>
    public static void KiteCliffs(Brush brush)
    {
        Hills(brush, () =>
        {
            // The first three numbers place and size the kite. The last is the x of the flyer's
            // hand, which is at y 250 for all of them.
            foreach (var (x, y, size, paper, hand) in new[]
            {
                (360f, 74f, 62f, "#C9503C", 250f), (520, 128, 42, "#E3B04B", 430), (700, 56, 70, "#35607A", 640), (880, 120, 48, "#4E7F6A", 800), (1030, 62, 58, "#C9503C", 960), (190, 130, 46, "#35607A", 130),
            })
            {
                // The middle point is the halfway point moved 18 right and 20 down, so the string
                // sags. From (360, 74) to a hand at 250 it passes (323, 182). The string goes
                // first so that the kite covers its upper end.
                brush.Line([(x, y), ((x + hand) / 2 + 18, (y + 250) / 2 + 20), (hand, 250)], 1.5f, Palette.Ink.Thin(.7f), Pressure.Even, .2f);
                brush.Drawn("kite", (x, y), size, Palette.Of(paper), 2.6f);
                brush.Shine(Shape.Oval((x, y), size * .34f, size * .34f), Palette.Of("#FFC766").Thin(.9f), size * .1f);
            }

            // Drawn after the strings, so those held at 430, 800 and 960 end behind the rocks.
            brush.Rock([(250, 276), (262, 214), (330, 196), (470, 206), (560, 238), (580, 276)], Stone, .12f, Air);
            brush.Rock([(720, 276), (736, 232), (830, 200), (980, 192), (1030, 216), (1044, 276)], Stone, .12f, Air);
        });
        brush.Coil((20, 452), 78);
        brush.Lying("kite", (1296, 462), 140, Palette.Of("#C9503C"), 4);
    }

    /// <summary>Old swords planted in rows. Some have taken.</summary>
    public static void Ironsown(Brush brush)
    {
        Hills(brush, () =>
        {
            for (var row = 0; row < 4; row++)
            {
                // Odd rows move by 34, half the spacing of 68, so swords stand in the gaps of the
                // row behind. Height grows by 11 a row, from 34 to 67.
                for (var i = 0; i < 26; i++)
                    Sword(brush, (Stage.Left + 30 + i * 68 + row % 2 * 34 + brush.Sway(5), 214 + row * 17), 34 + row * 11, brush.Sway(.1f));
                // One thin mist after each row. The farthest swords end up under four of them and
                // the nearest under one, which gives the field its depth.
                brush.Mist((640, 216 + row * 17), 1900, 12, .35f, Air);
            }
        });
        // Listed from far to near on each side, with foot and height growing together, so that a
        // nearer sword overlaps the one behind it. Keep that order when adding more.
        foreach (var (x, y, height, lean) in new[]
        {
            (104f, 340f, 84f, .06f), (44, 386, 106, -.05f), (-30, 450, 140, .08f), (-120, 560, 190, -.05f), (20, 640, 220, .06f), (1176, 340, 84, -.06f), (1238, 386, 106, .05f),
            (1312, 450, 140, -.08f), (1400, 560, 190, .05f), (1262, 650, 220, -.06f),
        })
            Sword(brush, (x, y), height, lean);
    }

    /// <summary>Four wanted faces inside. They have been told that it is a dance.</summary>
    public static void BountyBarn(Brush brush)
    {
        Hills(brush, () =>
        {
            brush.Hall((640, 274), new HallPlan(560, 112, 110) { Bays = 7, Steps = 0, Open = true, Roof = Palette.Of("#8A4A38"), Wood = Palette.Of("#A9654A") });
            brush.Fill(Shape.Sharp((380, 262), (380, 246), (900, 246), (900, 262)), Palette.Of("#D9BE86"));
            // Half the size is taken off because the drawing is placed by its centre: 44 gives 248
            // and 52 gives 244, and both bales rest at 270.
            foreach (var (x, size) in new[] { (420f, 44f), (486, 52), (800, 52), (866, 44) })
                brush.Drawn("round-straw-bale", (x, 270 - size / 2), size, Palette.Of("#DDBE72"), 2.6f);
            brush.LanternCord((388, 178), (892, 178), 9, 19, Palette.Of("#C2452F"), 1);
            foreach (var x in new[] { 560f, 720 })
                brush.Drawn("musical-notes", (x, 226), 34, Palette.Of("#F3E6C4"), 2);
        });
        // Called after Hills so that the light falls on the finished ground.
        Court.Lights(brush);
        brush.Standing("wooden-sign", (1160, 386), 84, Palette.Of("#C79A62"), 3);
        brush.Standing("round-straw-bale", (-50, 500), 124, Palette.Of("#DDBE72"), 4);
        brush.Standing("round-straw-bale", (1350, 528), 140, Palette.Of("#DDBE72"), 4);
    }

    /// <summary>Makes rope, sells rope, is held up by rope. Please don't lean.</summary>
    public static void Ropewalk(Brush brush)
    {
        Hills(brush, () =>
        {
            brush.Rock([(Stage.Left - 20, 278), (Stage.Left, 60), (-60, 28), (60, 70), (150, 150), (176, 278)], Stone, .1f, Air);
            brush.Rock([(1104, 278), (1130, 150), (1220, 70), (1340, 30), (Stage.Right, 60), (Stage.Right + 20, 278)], Stone, .1f, Air);
            // The widest building comes last and so lies over its neighbours. It is the only one
            // above 200 and gets five bays instead of three.
            foreach (var (x, y, width, roof) in new[] { (300f, 236f, 150f, "#5C5148"), (980, 236, 150, "#5C5148"), (470, 220, 130, "#6B5A4C"), (810, 220, 130, "#6B5A4C"), (640, 244, 220, "#4F5358") })
            {
                brush.Hall((x, y), new HallPlan(width, width * .28f, width * .3f) { Bays = width > 200 ? 5 : 3, Steps = 0, Roof = Palette.Of(roof), Wall = Palette.Of("#E6D8BA") });
                foreach (var side in new[] { -1, 1 })
                {
                    // A stay rope from each lower corner, out and up. For the building at 300, 150
                    // wide, the right one goes from (375, 236) by (409, 176) to (455, 104).
                    brush.Band([(x + side * width * .5f, y), (x + side * (width * .5f + 34), y - 60), (x + side * (width * .5f + 80), y - 132)], 2.6f, Palette.Of("#C7A56E"), .9f);
                    // Props run down to 274, past the ground line at 270, so the floor drawn later
                    // hides their ends.
                    brush.Band([(x + side * width * .4f, y), (x + side * width * .4f, y + 14), (x + side * width * .4f, 274)], 4, Palette.Of("#8A6B48"), 1.2f);
                }
            }

            foreach (var y in new[] { 88f, 112, 140 })
                brush.Band([(110 + y * .3f, y), (640, y + 56), (1170 - y * .3f, y)], 4, Palette.Of("#C7A56E"), 1.2f);
        });
        Court.Lights(brush);
        brush.Stall((-40, 410), 170, Palette.Of("#B9783F"));
        brush.Coil((80, 397), 60);
        brush.Coil((1280, 460), 120);
        brush.Coil((1390, 679), 190);
    }

    /// <summary>
    /// Runs behind exactly once, halfway through. It must not be null: the call would throw with
    /// the sky and hills already painted.
    /// </summary>
    private static void Hills(Brush brush, Action behind)
    {
        brush.Heavens(Palette.Of("#F0E8D4"), Palette.Of("#93B2BC").Thin(.88f), Palette.Of("#D6D8C8").Thin(.7f), Palette.Of("#F4E4C2").Thin(.7f));
        brush.Range((260, 226), 1000, 190, 6, .5f, Air, Palette.Of("#7F7C6C"));
        brush.Range((1060, 226), 1000, 200, 6, .5f, Air, Palette.Of("#7F7C6C"));
        brush.Mist((640, 232), 1900, 50, .85f, Air);
        for (var i = 0; i < 9; i++)
            brush.Boulder((Stage.Left + i * 210 + brush.Sway(50), 252 + brush.Sway(6)), brush.Between(110, 190), brush.Between(34, 74), Stone, .3f, Air);
        // The mound covers the feet of the boulder row and gives the scene something to stand on,
        // so it goes between the two.
        brush.Fill(Shape.Soft((Stage.Left - 30, 280), (Stage.Left - 20, 248), (200, 240), (640, 232), (1080, 240), (Stage.Right + 20, 248), (Stage.Right + 30, 280)), Palette.Of("#CFC4A2"));
        behind();

        // Laid after the action, so anything drawn there that reaches below 270 has its foot
        // hidden by the ground.
        brush.Floor(Palette.Of("#DFD2B4"), Palette.Of("#9C9278"), Palette.Of("#B98F5F"), 270);
        for (var i = 0; i < 130; i++)
            brush.Dot((brush.Between(Stage.Left, Stage.Right), brush.Between(284, 715)), brush.Between(1.4f, 5), brush.Between(.9f, 2.6f), Palette.Of("#8E8068").Thin(.45f));
        for (var i = 0; i < 40; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 700));
            brush.Line([at, at + (22, brush.Sway(4)), at + (40, 7), at + (62, brush.Sway(8))], 1.7f, Palette.Ink.Thin(.18f), roughness: .7f);
        }

        brush.Verges(Palette.Of("#ADA678"), 520, 720);
        brush.Boulder((-170, 420), 260, 240, Stone);
        brush.Boulder((1460, 420), 260, 250, Stone);
        brush.Boulder((-190, 730), 300, 210, Stone.Lighter(.1f));
        brush.Boulder((1490, 730), 300, 210, Stone.Lighter(.1f));
        brush.GreatPine((-210, 300), 250, .16f, .06f, Air);
        brush.GreatPine((1490, 300), 250, -.16f, .06f, Air);
    }

    public static void Campfire(Brush brush, Spot foot, float size)
    {
        // The foot is the ground point, and everything scales with size. At 42 the glow sits about
        // 17 above it and reaches 210, and the drawing is raised by half its size so that it rests
        // on the ground.
        brush.Lamplight(foot + (0, -size * .4f), size * 5, Palette.Of("#FF9A4A").Thin(.6f));
        brush.Drawn("small-fire", foot + (0, -size * .5f), size, Palette.Of("#E8742C"), 2.2f);
        brush.Shine(Shape.Oval(foot + (0, -size * .42f), size * .5f, size * .7f), Palette.Of("#FFB45A"), size * .08f);
    }

    private static void Sword(Brush brush, Spot foot, float height, float lean)
    {
        // Lean is a share of the height, not an angle: 190 tall with -.05 puts the top 9.5 to the
        // left. The foot is where the blade enters the ground, so the handle is at the top.
        var top = foot + (lean * height, -height);
        var way = (top - foot).Unit;
        brush.Wash(Shape.Oval(foot, height * .34f, height * .07f), Palette.Of("#5C5348").Thin(.5f), 3, .3f, 0);
        brush.Band([foot, foot.Towards(top, .35f), foot.Towards(top, .7f)], height * .06f, Palette.Of("#B4BEC4"), 1.7f);
        var guard = foot.Towards(top, .7f);
        // The bar is laid across the direction of the blade, .13 of the height to either side, so
        // it stays square to a leaning sword. The blade ends and the handle begins at the same
        // point, .7 of the way up.
        brush.Band([guard + way.Turned * (height * .13f), guard, guard - way.Turned * (height * .13f)], height * .045f, Palette.Of("#8E6B48"), 1.5f);
        brush.Band([guard, guard.Towards(top, .5f), top], height * .045f, Palette.Of("#5B3E2B"), 1.4f);
        brush.Line([top, top + (height * .1f, height * .06f), top + (height * .13f, height * .24f)], height * .035f, Palette.Of("#A9543A"), Pressure.Nail);
    }
}
