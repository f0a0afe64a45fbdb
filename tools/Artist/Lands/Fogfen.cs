/*
 * Paints the wet-country scenes, from back to front on one brush. Most go through Marsh, which
 * lays sky, far willows and lake, runs the caller's action for whatever stands in the distance,
 * and then covers its lower part with mist, mud, pools and reeds. What a scene draws after Marsh
 * returns lies in front of all that. Saltstair builds its own terraces instead and borrows only
 * Sky, Pools and Reeds. The order of calls is the only depth there is, so moving a line moves a
 * thing nearer or further away.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Wet ground, and the mist's own home.</summary>
internal static class Fogfen
{
    private static readonly SKColor Air = Palette.Of("#C9CFC4");

    /// <summary>Lights that lead you well, then badly.</summary>
    public static void NightjarFen(Brush brush)
    {
        // The trees and the hut go in the action, so the mist and the ground close over their
        // feet. The lights wait until Marsh is done, and so shine over mist and reeds alike.
        Marsh(brush, () =>
        {
            brush.GreatPine((250, 262), 180, .2f, .2f, Air);
            brush.Willow((1010, 264), 210, Palette.Of("#7F9866"), -.05f, .12f, Air);
            Stilts(brush, 716);
        });
        foreach (var (x, y, size) in new[]
        {
            (120f, 300f, 5f), (206, 196, 4), (1130, 292, 5), (1050, 180, 4), (34, 440, 8), (1264, 452, 8), (1190, 240, 4), (-60, 330, 6),
            (1370, 330, 6), (560, 236, 3), (860, 240, 3),
        })
        {
            // Glow and core both scale from one size: 5 gives a glow of 65 round a core of 8 by 8.
            // The core follows its glow, so it stays bright on top.
            brush.Lamplight((x, y), size * 13, Palette.Of("#E9F2A8").Thin(.75f));
            brush.Shine(Shape.Oval((x, y), size * 1.6f, size * 1.6f), Palette.Of("#FBFBD8"));
        }
    }

    /// <summary>Wet steps that go down further than they should. Somebody cut them, and went home early.</summary>
    public static void EelStairs(Brush brush)
    {
        Marsh(brush, () =>
        {
            for (var step = 0; step < 6; step++)
            {
                // Going down, the steps widen and overlap the one above: half runs from 70 to 240
                // and y from 216 to 263.5, while the figure given with Air falls from .2 to .05,
                // making the lowest step the least hazy.
                var half = 70 + step * 34f;
                var y = 216 + step * 9.5f;
                brush.Rock(
                    [(640 - half, y + 14), (640 - half + 4, y), (640 - half * .4f, y - 2), (640 + half * .4f, y - 1), (640 + half - 4, y), (640 + half, y + 14), (640, y + 16)],
                    Palette.Of("#A3ADA2"), .2f - step * .03f, Air);
            }

            // The dark doorway is laid over the top step, then lit, then framed. Its top at y 108
            // ends up under the lintel, whose lowest points reach 122, so the lintel has to come
            // last.
            brush.Fill(Shape.Sharp((590, 216), (596, 132), (616, 108), (664, 108), (684, 132), (690, 216)), Palette.Of("#2E3B3C"));
            brush.Shine(Shape.Oval((640, 190), 60, 44), Palette.Of("#6FC9C4").Thin(.6f), 14);
            brush.Boulder((540, 222), 112, 132, Palette.Of("#9BA69C"), .12f, Air);
            brush.Boulder((742, 222), 112, 138, Palette.Of("#9BA69C"), .12f, Air);
            brush.Rock([(516, 112), (560, 84), (640, 74), (724, 84), (764, 112), (700, 122), (580, 122)], Palette.Of("#A9B3A6"), .1f, Air);
        });
        // Eels right of 640 look left, so both sides face the middle. The y is pushed down by .4
        // of the size before drawing: 356 with size 66 becomes 382.4.
        foreach (var (x, y, size) in new[] { (20f, 356f, 66f), (1268, 360, 66), (-90, 474, 110), (1394, 490, 110) })
            brush.Beast("unit.lake-eel", (x, y + size * .4f), size * 1.1f, looksLeft: x > 640);
    }

    /// <summary>Ring for service at high water.</summary>
    public static void DrownedBelfry(Brush brush)
    {
        Marsh(brush, () =>
        {
            Belfry(brush, (640, 262), 118, 182, .03f);
            // Roofs alone, with no walls beneath them; the wash that follows covers their lower
            // edge, and so the houses look sunk.
            foreach (var (x, foot, width) in new[] { (330f, 258f, 130f), (470, 264, 90), (860, 262, 110), (1010, 256, 140) })
                brush.Roof((x, foot), width, width * .34f, Palette.Of("#6F7F7C"));
            // Must follow the belfry and the roofs. It spans y 252 to 282, across their feet at
            // 256 to 264, and puts them in the water instead of on it.
            brush.Wash(Shape.Sharp((Stage.Left, 252), (Stage.Right, 252), (Stage.Right, 282), (Stage.Left, 282)), Palette.Of("#9DB6B2").Thin(.85f), 5, .3f, 0, .01f);
            brush.Mist((640, 254), 1100, 26, .6f, Air);
        });
        brush.Boat((70, 352), 36);
        brush.Boat((1240, 440), 50);
    }

    /// <summary>Where the mist comes from, and where it returns at dawn to think about it.</summary>
    public static void Mistwell(Brush brush)
    {
        Marsh(brush, () =>
        {
            foreach (var (x, height) in new[] { (350f, 110f), (450, 140), (830, 140), (930, 110), (250, 90), (1030, 90) })
                brush.Boulder((x, 262), 46, height, Palette.Of("#A3ADA4"), .16f, Air);
            brush.Wash(Shape.Oval((640, 262), 320, 34), Palette.Ink.Thin(.3f), 8, .3f, 0);
            // Three courses of stone, laid from the bottom up so the upper one overlaps the lower.
            // A course sits 20 higher and 8 further in on both sides, giving widths of 240, 224
            // and 208.
            for (var ring = 0; ring < 3; ring++)
                brush.Rock(
                    [(520 + ring * 8, 266 - ring * 20), (524 + ring * 8, 240 - ring * 20), (580, 236 - ring * 20), (640, 234 - ring * 20), (700, 236 - ring * 20), (756 - ring * 8, 240 - ring * 20), (760 - ring * 8, 266 - ring * 20), (640, 272 - ring * 20)],
                    Palette.Of("#AEB6AC"), .04f, Air);
            // The well's mouth is centred on y 194, the back edge of the top course (234 less two
            // rises of 20). Add a course and this and the glow must rise too.
            brush.Fill(Shape.Oval((640, 194), 214, 22), Palette.Of("#3C4A4C"));
            brush.Shine(Shape.Oval((640, 190), 230, 40), Palette.Of("#BFD3E6").Thin(.7f), 14);
            // The vapour climbs, widens and thins. Puff 0 sits at (640, 188) with width 160 and
            // strength .6; puff 8 is at y 36 with width 576 and strength .32. Multiplying the sine
            // by i makes it wander more the higher it gets.
            for (var i = 0; i < 9; i++)
                brush.Mist((640 + MathF.Sin(i * 1.3f) * i * 16, 188 - i * 19), 160 + i * 52, 26 + i * 5, .6f - i * .035f, Palette.Of("#F1F2EC"));
        });
        brush.Mist((640, 330), 1700, 50, .5f);
        brush.Mist((80, 470), 700, 60, .5f);
        brush.Mist((1220, 480), 700, 60, .5f);
    }

    /// <summary>Built on steps, so that the flood has to ask. It asks every spring.</summary>
    public static void Saltstair(Brush brush)
    {
        Sky(brush);
        for (var tier = 0; tier < 4; tier++)
        {
            var y = 158 + tier * 36f;
            // A tier is filled right down to 282 and the next one, 36 lower, covers the rest,
            // which leaves a band of wall showing. This only works from the top tier down.
            brush.Fill(Shape.Sharp((Stage.Left, y), (Stage.Right, y), (Stage.Right, 282), (Stage.Left, 282)), Palette.Of(tier % 2 == 0 ? "#CFC8B2" : "#C2BAA3"));
            for (var x = Stage.Left; x < Stage.Right; x += 34)
                brush.Line([(x, y), (x + brush.Sway(2), y + 12), (x, y + 26)], 1.3f, Palette.Ink.Thin(.3f), Pressure.Even);
            var width = 84 + tier * 24f;
            for (var x = Stage.Left + width * .6f + tier * 30; x < Stage.Right; x += width * 1.55f)
            {
                // Leaves room for the great stair: halls closer to the middle than 60, 94, 128 or
                // 162, by tier, are skipped. Widen the stair and this gap should widen with it.
                if (MathF.Abs(x - 640) > 60 + tier * 34)
                    brush.Hall((x, y + 3), new HallPlan(width, width * .3f, width * .32f) { Bays = 3, Steps = 0, Roof = Palette.Of(brush.Pick("#456A78", "#5E7F8A", "#4F6B66")), Wall = Palette.Of("#E9E2CE"), Wood = Palette.Of("#6B5240") });
            }

            brush.Line([(Stage.Left, y), (640, y + brush.Sway(1)), (Stage.Right, y)], 2.4f, Palette.Ink.Thin(.8f), Pressure.Even, .4f);
        }

        // Treads are 8 deep but only 7.4 apart, so they overlap and no wall shows through. The
        // lower edge is 5 wider on both sides, which is exactly where the next tread begins.
        for (var step = 0; step < 17; step++)
        {
            var half = 26 + step * 5f;
            var y = 150 + step * 7.4f;
            brush.Fill(Shape.Sharp((640 - half, y), (640 + half, y), (640 + half + 5, y + 8), (640 - half - 5, y + 8)), Palette.Of(step % 2 == 0 ? "#DED7C2" : "#CDC5AE"));
            brush.Line([(640 - half - 5, y + 8), (640, y + 8), (640 + half + 5, y + 8)], 1.4f, Palette.Ink.Thin(.6f), Pressure.Even, .4f);
        }

        brush.Floor(Palette.Of("#DCD5C0"), Palette.Of("#8FA39C"), Palette.Of("#B9A98C"), 274);
        brush.Paving(Palette.Ink);
        Court.Lights(brush);
        Pools(brush);
        brush.LanternCord((420, 166), (860, 166), 7, 16, Palette.Of("#C2452F"), .9f);
        brush.Stall((-30, 420), 170, Palette.Of("#456A78"));
        brush.Stall((1316, 430), 170, Palette.Of("#C9503C"));
        brush.Boat((-120, 640), 90);
        brush.Boat((1400, 650), 90);
        Reeds(brush);
    }

    /// <summary>
    /// Runs the caller's action once, after the lake and before the mist and the ground. Whatever
    /// the action draws below y 270 can be covered by the floor, so things meant to stand on the
    /// near mud belong after this call instead.
    /// </summary>
    private static void Marsh(Brush brush, Action behind)
    {
        Sky(brush);
        for (var i = 0; i < 16; i++)
            brush.Willow((-190 + i * 112 + brush.Sway(30), 246 + brush.Sway(6)), brush.Between(74, 140), Palette.Of("#7D9276"), brush.Sway(.08f), .42f, Air);

        Lake(brush);
        behind();
        brush.Mist((640, 262), 1900, 26, .7f, Air);

        brush.Floor(Palette.Of("#DAD2B0"), Palette.Of("#8FA38C"), Palette.Of("#9C8A66"), 270);
        Mud(brush);
        brush.Verges(Palette.Of("#7F9673"), 500, 680);
        Pools(brush);
        // The large near willows and the reeds come after the pools, and so frame the scene from
        // both sides. They are given no Air, unlike the far row above.
        brush.Willow((-120, 470), 420, Palette.Of("#7A9460"), .06f);
        brush.Willow((1430, 490), 430, Palette.Of("#7A9460"), -.06f);
        Reeds(brush);
        brush.Mist((-40, 590), 520, 80, .6f, Air);
        brush.Mist((1330, 600), 520, 80, .6f, Air);
        brush.Mist((640, 300), 900, 24, .35f, Air);
    }

    /// <summary>
    /// Has to be the first thing painted in a scene, as it would cover anything already there.
    /// </summary>
    private static void Sky(Brush brush)
    {
        brush.Heavens(Palette.Of("#E6E6D4"), Palette.Of("#8FB0B4").Thin(.9f), Palette.Of("#CBD3C4").Thin(.85f), Palette.Of("#EFE6C8").Thin(.8f));
        brush.Range((640, 206), 1900, 90, 9, .72f, Air);
        brush.Mist((640, 212), 1900, 60, .9f, Air);
    }

    private static void Belfry(Brush brush, Spot foot, float width, float height, float lean)
    {
        // Until the method ends, (0, 0) is the belfry's foot and negative y is up, so everything
        // below is measured from there and leans together. Disposal undoes the move. A lean of .03
        // is handed on as 1.71.
        using var tilted = brush.Moved(foot.X, foot.Y, 1, lean * 57);
        // The wall tapers from the full width to .88 of it at .62 of the height, and starts 20
        // below the foot so the water has something to cover.
        var wall = Shape.Sharp((-width / 2, 20), (-width * .44f, -height * .62f), (width * .44f, -height * .62f), (width / 2, 20));
        brush.Fill(wall, Palette.Of("#BFC3B2"));
        brush.Wash(wall, Palette.Of("#5C6B62").Thin(.6f), 1, .7f, 0, .02f);
        for (var row = 0; row < 8; row++)
            brush.Line([(-width / 2, -row * height * .08f), (0, -row * height * .08f + 1), (width / 2, -row * height * .08f)], 1.2f, Palette.Ink.Thin(.35f), Pressure.Even, .8f);
        brush.Edge(wall, 2, Palette.Ink);
        // Posts begin at .6 of the height, just under the wall's top at .62, and end at .92, where
        // the roof sits. The bell is drawn after them and hangs in front.
        foreach (var post in new[] { -.4f, -.14f, .14f, .4f })
            brush.Band([(post * width, -height * .6f), (post * width, -height * .75f), (post * width, -height * .92f)], 7, Palette.Of("#8A6B52"), 1.6f);
        brush.Drawn("ringing-bell", (0, -height * .76f), width * .44f, Palette.Of("#B9924A"), 2.6f);
        brush.Lamplight((0, -height * .74f), 120, Palette.Of("#9FE0C0").Thin(.7f));
        brush.Roof((0, -height * .92f), width, height * .26f, Palette.Of("#5F706C"));
    }

    private static void Reeds(Brush brush)
    {
        foreach (var (x, y, size, stalks) in new[]
        {
            (46f, 380f, 70f, 18), (-30, 520, 120, 26), (50, 700, 170, 30), (1240, 384, 72, 18), (1330, 540, 126, 26), (1230, 712, 175, 30),
            (-170, 716, 190, 26), (1470, 716, 190, 26),
        })
            brush.Reeds((x, y), size, stalks);
    }

    public static void Lake(Brush brush)
    {
        var water = Shape.Sharp((Stage.Left - 10, 236), (Stage.Right + 10, 236), (Stage.Right + 10, 282), (Stage.Left - 10, 282));
        brush.Fill(water, Palette.Of("#A9BDB6"));
        // Sky tint and glints are clipped to the water only inside this block. The reeds further
        // down are drawn after it ends, since stalks up to 52 tall from y 268 would be cut off at
        // the lake's upper edge, 236.
        using (brush.Inside(water))
        {
            brush.Sky(new SKRect(Stage.Left, 236, Stage.Right, 282), Palette.Of("#E3CFA6").Thin(.8f), Palette.Of("#7F9CA0").Thin(.8f));
            for (var i = 0; i < 150; i++)
            {
                Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(238, 280));
                brush.Line([at + (-16, 0), at + (0, 1), at + (16, 0)], 1.5f, Palette.Of(i % 2 == 0 ? "#F4E2BC" : "#5C7A80").Thin(.5f));
            }
        }

        for (var i = 0; i < 24; i++)
            brush.Reeds((-200 + i * 72 + brush.Sway(30), 268), brush.Between(26, 52), 7);
    }

    /// <summary>A fowler's hut on legs, with one lamp in it.</summary>
    private static void Stilts(Brush brush, float x)
    {
        // Legs lean inwards by 8% as they rise, so 34 at the bottom is 31.28 at the top. They run
        // up to y 224, past the floor line of the hut at 228, and the hut then hides the ends.
        foreach (var leg in new[] { -34f, -12, 12, 34 })
            brush.Band([(x + leg, 266), (x + leg * .96f, 246), (x + leg * .92f, 224)], 4, Palette.Of("#6B5240"), 1.5f);
        brush.Hall((x, 228), new HallPlan(84, 30, 34) { Bays = 3, Steps = 0, Glow = 1, Roof = Palette.Of("#7A6A4A"), Wood = Palette.Of("#6B5240") });
        brush.Boat((x + 92, 264), 17);
    }

    private static void Mud(Brush brush)
    {
        for (var i = 0; i < 150; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 715));
            // Strokes lengthen towards the viewer: a reach of 9.2 at y 290 and 34.7 at y 715.
            var reach = 8 + (at.Y - 270) * .06f;
            brush.Line([at + (-reach, 0), at + (0, reach * .16f), at + (reach, 0)], 1.7f, Palette.Of(i % 3 == 0 ? "#F0EBD0" : "#66705C").Thin(.32f), roughness: .6f);
        }
    }

    private static void Pools(Brush brush)
    {
        foreach (var (x, y, width) in new[] { (1f, 352f, 190f), (-110, 470, 330), (30, 640, 420), (1290, 356, 210), (1420, 486, 340), (1270, 660, 400) })
        {
            var pool = Shape.Oval((x, y), width, width * .22f);
            brush.Wash(pool, Palette.Of("#7FA0A4").Thin(.9f), 3, .35f, .5f, .012f);
            for (var i = 0; i < 8; i++)
            {
                // Glints are not clipped, so their scatter is a share of the pool's width and
                // stays in proportion when a pool is resized. The smaller share downwards suits an
                // oval only .22 as high as it is wide.
                Spot at = (x + brush.Sway(width * .34f), y + brush.Sway(width * .07f));
                brush.Line([at + (-18, 0), at + (0, 2), at + (18, 0)], 2, Palette.Of("#EFE3C0").Thin(.6f));
            }
        }
    }
}
