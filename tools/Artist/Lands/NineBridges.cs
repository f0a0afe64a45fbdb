/*
 * Paints a lamplit city over water onto the brush it is given, working from the sky forward. Draw
 * lays sky, hills and mist, has Tiers and Pagoda put up the distant houses and towers, adds the
 * halls, and only then puts down the ground for Canals, Lights and Sides to work on. The order of
 * calls is the depth of the picture, since later strokes lie over earlier ones. The helpers share
 * the brush and two colours, and mirrored pieces are placed about x 640.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A city that never sleeps: tier over tier of windows above a quay.</summary>
internal static class NineBridges
{
    /// <summary>
    /// Tints the hills, the mists, the house tiers and the willows alike, so a change here shifts
    /// the whole distance and not one layer.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#DCDFD6");
    private static readonly SKColor Lamp = Palette.Of("#FFC766");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#EEEADC"), Palette.Of("#86A9BA").Thin(.9f), Palette.Of("#C6D3CF").Thin(.8f), Palette.Of("#F3E4C4").Thin(.7f));
        brush.Range((640, 210), 1900, 130, 9, .55f, Air, Palette.Of("#6E8C9C"));
        brush.Mist((640, 214), 1900, 50, .7f, Air);

        Tiers(brush);
        Pagoda(brush, (300, 262), 128);
        Pagoda(brush, (1120, 262), 104);
        brush.Hall((640, 266), new HallPlan(330, 64, 70) { Bays = 7, Steps = 2, Glow = 1, Roof = Palette.Of("#3A4C5C"), Wall = Palette.Of("#DDA888") });
        brush.Hall((640, 172), new HallPlan(210, 34, 50) { Bays = 5, Steps = 0, Glow = 1, Roof = Palette.Of("#3A4C5C") });
        // The gaps in this row leave room for the pagodas at 300 and 1120 and for the great hall,
        // which is 330 wide and so spans about 475 to 805. Moving any of those means choosing
        // these places again.
        foreach (var x in new[] { -130f, 60, 474, 812, 930, 1290, 1420 })
            brush.Hall(
                (x, 268),
                new HallPlan(brush.Between(116, 150), 44, 46) { Bays = 3, Steps = 1, Glow = 1, Roof = Palette.Of(brush.Pick("#41525F", "#54484A", "#3E5852")), Wall = Palette.Of("#E2D2B6") });

        // Comes after the buildings, whose feet stand at 262 to 268, so that the ground meets them
        // at the same line.
        brush.Floor(Palette.Of("#DCD8C8"), Palette.Of("#8FA3AC"), Palette.Of("#D9B98C"), 268);
        brush.Paving(Palette.Of("#3A4654"), .26f);
        Canals(brush);
        Lights(brush);
        Sides(brush);
    }

    private static void Tiers(Brush brush)
    {
        for (var row = 0; row < 4; row++)
        {
            for (var i = 0; i < 17; i++)
            {
                // Odd rows shift by 52, half the spacing of 104, so their houses fill the gaps of
                // the row behind. The middle house, i = 8, stands highest and the ends 40 lower:
                // row 0 runs from y 190 up to 150 and down again.
                Spot foot = (-210 + i * 104 + row % 2 * 52 + brush.Sway(16), 150 + row * 28 + MathF.Abs(i - 8) * 5);
                var width = 58 + row * 9f;
                // The share of Air falls with the row, from .5 to .11 for the roof and .45 to .09
                // for the wall, so nearer rows look clearer.
                brush.House(foot, width, width * .86f, Palette.Of("#4A5B6C").Mix(Air, .5f - row * .13f), Palette.Of("#E2D6BE").Mix(Air, .45f - row * .12f));
                // Two windows, centred .24 of the width either side of the middle, each .12 wide
                // and .16 tall. A house 58 wide gets panes of about 7 by 9.
                foreach (var side in new[] { -.24f, .24f })
                    brush.Fill(
                        Shape.Sharp(foot + (width * (side - .06f), -width * .12f), foot + (width * (side - .06f), -width * .28f), foot + (width * (side + .06f), -width * .28f), foot + (width * (side + .06f), -width * .12f)),
                        Palette.Of("#6E6A62"));
                if (brush.Chance() < .5f)
                    brush.Lamplight(foot + (0, -width * .2f), width * .8f, Lamp.Thin(.4f));
            }
        }

        brush.Mist((640, 246), 1900, 30, .4f, Air);
    }

    /// <summary>Five roofs, each a little smaller than the one below.</summary>
    private static void Pagoda(Brush brush, Spot foot, float width)
    {
        for (var storey = 0; storey < 5; storey++)
        {
            var wide = width * (1 - storey * .13f);
            brush.Hall(
                foot,
                new HallPlan(wide * .72f, wide * .22f, wide * .24f) { Bays = 3, Steps = 0, Glow = 1, Roof = Palette.Of("#3E5060"), Wall = Palette.Of("#C08A6A") });
            // Climbs by a share of the storey just drawn, so the gaps shrink along with the roofs.
            // For width 128 the five steps add up to about 170, which takes a foot at 262 to about
            // 92.
            foot += (0, -wide * .36f);
        }

        // After the loop foot is where a sixth storey would stand, so the spire starts 4 below it
        // to join the top roof without a gap.
        brush.Line([foot + (0, 4), foot + (0, -width * .1f), foot + (0, -width * .26f)], 4, Palette.Of("#E0B65A"), Pressure.Nail);
    }

    private static void Canals(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var water = Shape.Sharp((640 + side * 560, 282), (640 + side * 640, 282), (640 + side * 1010, 740), (640 + side * 760, 740));
            brush.Fill(water, Palette.Of("#8FB0B8"));
            // Clips the wash and the ripples to the water. The block has to end before the quay
            // edge is drawn, because that band lies just outside the water's inner side and would
            // be cut away.
            using (brush.Inside(water))
            {
                brush.Wash(water, Palette.Of("#5C8292").Thin(.6f), 3, .7f, 0, .012f);
                for (var i = 0; i < 60; i++)
                {
                    var y = brush.Between(288, 730);
                    // The centre drifts outward by .62 for each unit down, to follow the slant of
                    // the canal: 574 from the axis at y 288, about 848 at y 730. The sway can
                    // carry a ripple past the bank, where the clip stops it.
                    Spot at = (640 + side * (570 + (y - 282) * .62f + brush.Sway(90)), y);
                    brush.Line([at + (-14, 0), at + (0, 1.5f), at + (14, 0)], 2, Palette.Of(i % 2 == 0 ? "#F3EBD2" : "#5C8292").Thin(.55f));
                }
            }

            brush.Band([(640 + side * 556, 282), (640 + side * 655, 505), (640 + side * 756, 740)], 11, Palette.Of("#B9B5A8"), 2.4f, Pressure.Tail);
        }
    }

    private static void Lights(Brush brush)
    {
        brush.LanternCord((474, 166), (806, 166), 7, 17, Palette.Of("#C2452F"), 1);
        // Ends at (474, 166), where the middle cord begins, as the next one starts from (806,
        // 166). The shared points make the three cords read as one line.
        brush.LanternCord((60, 178), (474, 166), 7, 17, Palette.Of("#C2452F"), 1);
        brush.LanternCord((806, 166), (1290, 178), 8, 17, Palette.Of("#C2452F"), 1);
        foreach (var (x, reach) in new[] { (640f, 420f), (250, 260), (1030, 260) })
            brush.Lamplight((x, 290), reach, Palette.Of("#FFC27A").Thin(.36f));
    }

    private static void Sides(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            brush.StoneLamp((640 + side * 512, 318), 58, 1);
            brush.StoneLamp((640 + side * 608, 500), 92, 1);
        }

        brush.Boat((-40, 470), 42);
        brush.Boat((1356, 520), 48);
        // Belongs to the left boat and hangs 10 above its position, so the two must be moved
        // together.
        brush.Lamplight((-40, 460), 80, Lamp.Thin(.6f));
        brush.Willow((-170, 560), 380, Palette.Of("#6F8F7C"), .08f, .1f, Air);
        brush.Willow((1462, 600), 400, Palette.Of("#6F8F7C"), -.08f, .1f, Air);
        brush.Mist((-60, 640), 420, 70, .4f, Air);
        brush.Mist((1360, 640), 420, 70, .4f, Air);
    }
}
