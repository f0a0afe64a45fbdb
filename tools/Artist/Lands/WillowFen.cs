/*
 * Paints one wide landscape from back to front, so the order of the calls in Draw decides what
 * covers what. Sky, far hills and faint willows come first, then the lake with a hut at its edge,
 * then the muddy floor, the pools and the near plants at both sides. Shared state is little more
 * than the brush that each step receives and the Air colour that tints the distant things.
 * Positions are fixed stage coordinates, loosened by random amounts taken from the brush.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Wet ground. At night the lights lead you well, then badly.</summary>
internal static class WillowFen
{
    /// <summary>
    /// The number given just before Air shrinks as things come nearer: .72 for the hills, .42, .2
    /// and .12 for the trees. The willows in Sides leave both out.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#C9CFC4");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#E6E6D4"), Palette.Of("#8FB0B4").Thin(.9f), Palette.Of("#CBD3C4").Thin(.85f), Palette.Of("#EFE6C8").Thin(.8f));
        brush.Range((640, 206), 1900, 90, 9, .72f, Air);
        brush.Mist((640, 212), 1900, 60, .9f, Air);
        // The row starts at -190 and ends at 1490 before sway. The feet stand near 246, below the
        // lake's upper edge at 236, so Lake must follow and cover them.
        for (var i = 0; i < 16; i++)
            brush.Willow((-190 + i * 112 + brush.Sway(30), 246 + brush.Sway(6)), brush.Between(74, 140), Palette.Of("#7D9276"), brush.Sway(.08f), .42f, Air);

        Lake(brush);
        brush.GreatPine((250, 262), 180, .2f, .2f, Air);
        brush.Willow((1010, 264), 210, Palette.Of("#7F9866"), -.05f, .12f, Air);
        Stilts(brush, 716);
        brush.Mist((640, 262), 1900, 26, .7f, Air);

        // Mud subtracts the same 270 when it sizes its strokes, so change both together.
        brush.Floor(Palette.Of("#DAD2B0"), Palette.Of("#8FA38C"), Palette.Of("#9C8A66"), 270);
        Mud(brush);
        brush.Verges(Palette.Of("#7F9673"), 500, 680);
        Pools(brush);
        Sides(brush);
    }

    public static void Lake(Brush brush)
    {
        var water = Shape.Sharp((Stage.Left - 10, 236), (Stage.Right + 10, 236), (Stage.Right + 10, 282), (Stage.Left - 10, 282));
        brush.Fill(water, Palette.Of("#A9BDB6"));
        // The clip ends with this block. It trims glints that reach past the water, while the
        // reeds below are drawn after it and may rise above 236.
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
        // The legs draw together upwards: one at 34 stands 32.6 from the middle at 246 and 31.3 at
        // 224. Their tops end above the hall's foot at 228, so the hall, painted next, hides them.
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
            // Strokes widen towards the viewer: the reach is 9.2 at y 290 and 34.7 at y 715.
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
                // The sway scales with the pool, so the glints spread over large and small pools
                // alike.
                Spot at = (x + brush.Sway(width * .34f), y + brush.Sway(width * .07f));
                brush.Line([at + (-18, 0), at + (0, 2), at + (18, 0)], 2, Palette.Of("#EFE3C0").Thin(.6f));
            }
        }
    }

    private static void Sides(Brush brush)
    {
        brush.Willow((-120, 470), 420, Palette.Of("#7A9460"), .06f);
        brush.Willow((1430, 490), 430, Palette.Of("#7A9460"), -.06f);
        foreach (var (x, y, size, stalks) in new[]
        {
            (46f, 380f, 70f, 18), (-30, 520, 120, 26), (50, 700, 170, 30), (1240, 384, 72, 18), (1330, 540, 126, 26), (1230, 712, 175, 30),
            (-170, 716, 190, 26), (1470, 716, 190, 26),
        })
            brush.Reeds((x, y), size, stalks);
        foreach (var (x, y, size) in new[]
        {
            (120f, 300f, 5f), (206, 196, 4), (1130, 292, 5), (1050, 180, 4), (34, 440, 8), (1264, 452, 8), (1190, 240, 4), (-60, 330, 6),
            (1370, 330, 6), (560, 236, 3), (860, 240, 3),
        })
        {
            // The wide halo goes under the small bright core: size 8 gives 104 and 12.8.
            brush.Lamplight((x, y), size * 13, Palette.Of("#E9F2A8").Thin(.75f));
            brush.Shine(Shape.Oval((x, y), size * 1.6f, size * 1.6f), Palette.Of("#FBFBD8"));
        }

        brush.Mist((-40, 590), 520, 80, .6f, Air);
        brush.Mist((1330, 600), 520, 80, .6f, Air);
        brush.Mist((640, 300), 900, 24, .35f, Air);
    }
}
