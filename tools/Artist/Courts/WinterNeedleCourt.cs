/*
 * Draw paints a snowy scene from back to front: sky and peaks, mist, workshops, floor and drifts,
 * then hung sheets with their posts, lamps, flags, pines and cloth, and falling snow over
 * everything. Workshop fixes the look of the halls and leaves only place and measures to the
 * caller. The local Seam is handed to Court.Sheets as a callback.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A cold white workshop. The seams are straight, down to the snow.</summary>
internal static class WinterNeedleCourt
{
    private static readonly SKColor Roof = Palette.Of("#5F6E78");
    private static readonly SKColor Snow = Palette.Of("#FBFAF6");
    /// <summary>
    /// The peaks and the mist before them share this haze, so that the far ground melts into it.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#E3E8EA");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#EEF0EE"), Palette.Of("#87A6B8").Thin(.9f), Palette.Of("#C7D3D9").Thin(.85f), Palette.Of("#F4ECDC").Thin(.8f));
        foreach (var (x, width, height) in new[] { (80f, 360f, 190f), (380, 300, 140), (900, 300, 150), (1210, 380, 200), (-150, 300, 160), (1440, 300, 170) })
            brush.Peak((x, 240), width, height, .45f, Air, Palette.Of("#5F7F98"), Snow);
        brush.Mist((640, 240), 1900, 50, .9f, Air);

        Workshop(brush, (20, 264), 260, 58, 5);
        Workshop(brush, (1260, 264), 260, 58, 5);
        Workshop(brush, (322, 268), 240, 64, 5);
        Workshop(brush, (958, 268), 240, 64, 5);
        Workshop(brush, (640, 278), 360, 84, 7);

        brush.Floor(Palette.Of("#E9E9E4"), Palette.Of("#A9BBC8"), Palette.Of("#D9CDBE"), 276);
        Snowsill.Drifts(brush);
        brush.Paving(Palette.Of("#55646F"), .14f);
        Court.Lights(brush);
        // The two rows mirror each other about x = 640. Their inner ends, at x = 300 and 980 and y
        // = 128, meet the posts drawn below, so move rows and posts together.
        Court.Sheets(brush, (-200, 208), (300, 128), 9, 34, 92, Seam, "#FBFAF4");
        Court.Sheets(brush, (980, 128), (1480, 208), 9, 34, 92, Seam, "#FBFAF4");
        foreach (var side in new[] { -1, 1 })
        {
            // 640 - 340 and 640 + 340 are the sheets' inner ends; the post rises to 122, just
            // above them, and is painted over them.
            brush.Band([(640 + side * 340, 300), (640 + side * 340, 210), (640 + side * 340, 122)], 6, Palette.Of("#4A4340"), 1.8f);
            brush.StoneLamp((640 + side * 440, 320), 60, .8f);
            // The snow lies 58 above the foot of a lamp of size 60, so it follows the lamp's place
            // and size and must be painted after it.
            brush.Wash(Shape.Oval((640 + side * 440, 262), 42, 10), Snow, 2, .2f, .1f);
        }

        brush.Flag((104, 392), 220, Palette.Of("#3A3C42"), "sewing-needle");
        brush.Flag((1130, 392), 220, Palette.Of("#3A3C42"), "sewing-needle");
        Snowsill.Pine(brush, (-70, 500), 430, .08f);
        Snowsill.Pine(brush, (1366, 500), 430, -.08f);
        brush.Standing("rolled-cloth", (-120, 698), 130, Palette.Of("#F2EFE6"), 4);
        brush.Standing("wool", (-10, 712), 84, Palette.Of("#E3E0D6"), 3.4f);
        brush.Standing("rolled-cloth", (1410, 698), 130, Palette.Of("#F2EFE6"), 4);
        // Flakes come last, so they fall in front of the whole scene; size and strength vary
        // separately.
        for (var i = 0; i < 190; i++)
            brush.Dot((brush.Between(Stage.Left, Stage.Right), brush.Between(0, 720)), brush.Between(.8f, 2.4f), Snow.Thin(brush.Between(.4f, .9f)));

        void Seam(Spot middle)
        {
            // Nine stitches stand 10 apart, each 6 long with a gap of 4, and together cover 43
            // above and below the middle.
            for (var stitch = -4; stitch <= 4; stitch++)
                brush.Line([middle + (0, stitch * 10 - 3), middle + (0, stitch * 10), middle + (0, stitch * 10 + 3)], 1.6f, Palette.Ink.Thin(.8f), Pressure.Even);
        }
    }

    private static void Workshop(Brush brush, Spot foot, float width, float wall, int bays)
    {
        // The third measure follows the wall: a wall of 84 gives 79.8.
        brush.Hall(foot, new HallPlan(width, wall, wall * .95f) { Bays = bays, Steps = 3, Snowy = true, Roof = Roof, Wall = Palette.Of("#F4F1E8"), Wood = Palette.Of("#3E3A3C") });
    }
}
