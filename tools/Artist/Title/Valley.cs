/*
 * Describes the title scene as one large picture with a smaller copy, and two strips of drifting
 * mist. Draw paints from back to front on a sheet of 1720 by 720 units: sky, hills, floor, river,
 * lamps, and last the ledge with the stranger. Later calls cover earlier ones, so their order is
 * part of the picture. Positions are fixed numbers that several methods rely on together, so
 * moving one thing often means moving another.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The first thing that a player sees: dusk over the valley, lamps being lit, and a stranger with an old lamp of his own.</summary>
internal static class Valley
{
    private const float Width = 1720;
    private const float Height = 720;

    private static readonly SKColor Haze = Palette.Of("#E6D3BC");
    private static readonly SKColor Dusk = Palette.Of("#4A5C6B");
    private static readonly SKColor Lamp = Palette.Of("#FFC76A");

    /// <summary>
    /// At scale 1.5 the valley is 2580 by 1080 pixels, so the copy of 1290 is reached by a single
    /// halving. Each read builds new records.
    /// </summary>
    public static IEnumerable<Work> Works =>
    [
        new Picture("title/valley.jpg", Width, Height, Draw) { Scale = 1.5f, RunsOn = true, Copy = ("title/valley-afar.jpg", 1290) },
        Drift.Of("title/mist-far", 160, 11, .75f),
        Drift.Of("title/mist-near", 240, 11, .9f),
    ];

    private static void Draw(Brush brush)
    {
        var all = new SKRect(0, 0, Width, Height);
        brush.Paper(all, Palette.MapPaper, .8f);
        brush.Sky(
            new SKRect(0, 0, Width, 430), Palette.Of("#7F9AA3").Thin(.85f), Palette.Of("#C9BDB0").Thin(.75f), Palette.Of("#F0C79B").Thin(.85f),
            Palette.Of("#F3DDB6").Thin(.4f));
        // The disc and its light share the centre (588, 196) and must move together.
        brush.Glow(Shape.Oval((588, 196), 58, 58), Palette.Of("#D9573A").Thin(.85f), 1.2f);
        brush.Sunlight((588, 196), 420, Palette.Of("#F2A56B").Thin(.5f));

        // Two ranges stand at 330 and two nearer ones at 430; the mist after each pair lies over
        // their feet and parts them from what comes next.
        brush.Range((330, 330), 900, 150, 6, .72f, Haze);
        brush.Range((1180, 330), 1100, 180, 7, .68f, Haze);
        brush.Mist((500, 350), 1300, 70, .85f, Haze);
        brush.Mist((1300, 350), 1100, 70, .85f, Haze);
        brush.Range((90, 430), 560, 210, 3, .4f, Haze);
        brush.Range((1390, 430), 900, 240, 5, .36f, Haze);
        brush.Mist((100, 440), 760, 70, .9f, Haze);
        brush.Mist((1350, 440), 1000, 80, .9f, Haze);

        Floor(brush);
        // Comes after the floor but before the river, lamps and ledge, so those keep their own
        // colours.
        brush.Dim(all, (0, 0), (0, Height), Palette.Of("#F4EEF0"), Palette.Of("#EBDDDA"), Palette.Of("#A3B0BE"), Palette.Of("#6C8296"));
        River(brush);
        LightLamps(brush);
        Ledge(brush);
    }

    /// <summary>The valley's floor: the Slow Sister, fields, woods and villages.</summary>
    private static void Floor(Brush brush)
    {
        // The outline runs past the sheet at both sides and below, so no end of the land shows.
        brush.Wash(Shape.Soft((-60, 470), (500, 440), (1100, 445), (1800, 470), (1800, 760), (-60, 760)), Palette.Of("#7FA08C").Thin(.75f), 30, .7f, 0, .007f);
        // The first entry names Spot and float, which lets the plain tuples after it convert to
        // the same type.
        foreach (var (at, wide) in new[] { (new Spot(640, 470), 90f), ((300, 540), 150), ((1010, 566), 130), ((640, 540), 100) })
            Fields(brush, at, wide);
        brush.Wood((330, 478), 360, 36, 90, 17);
        brush.Wood((1080, 484), 340, 40, 90, 18);
        brush.Mist((360, 500), 520, 30, .6f, Haze);
        brush.Mist((1080, 508), 520, 30, .6f, Haze);
        foreach (var (at, size) in Villages)
            brush.Town(at, size);
        brush.Wood((250, 590), 420, 60, 70, 30);
        brush.Wood((1130, 600), 260, 50, 44, 30);
        brush.Mist((300, 640), 760, 60, .75f, Haze);
        brush.Mist((1050, 650), 560, 50, .6f, Haze);
    }

    /// <summary>
    /// Lays five strips side by side, in two colours by turns. Their lower ends shift by -10, -5,
    /// 0, 5 and 10 units, so the field fans out towards the viewer. For width 90 at x 640, the
    /// first strip starts at 595 and spans 598 to 613 above, 588 to 603 below.
    /// </summary>
    private static void Fields(Brush brush, Spot middle, float width)
    {
        for (var strip = 0; strip < 5; strip++)
        {
            var left = middle + (-width / 2 + strip * width / 5, 0);
            var tall = width * .09f;
            brush.Wash(
                Shape.Sharp(left + (3, -tall), left + (width / 5, -tall), left + (width / 5 + (strip - 2) * 5, tall), left + (3 + (strip - 2) * 5, tall)),
                Palette.Of(strip % 2 == 0 ? "#D9C27A" : "#A9B877").Thin(.6f),
                1,
                .4f,
                .3f);
        }
    }

    /// <summary>The Slow Sister keeps the light of the sky when the land has lost it.</summary>
    private static void River(Brush brush)
    {
        // The second number of each point grows from 3 to 112 as the stream comes nearer, and the
        // last point lies at 760, below the sheet.
        var river = Waters.Stream(
            ((752, 424), 3), ((790, 436), 6), ((742, 452), 10), ((716, 474), 15), ((790, 500), 22), ((862, 536), 32), ((806, 584), 48), ((690, 640), 72), ((588, 760), 112));
        brush.Fill(river, Palette.Of("#C9B6A8"));
        // The strokes are scattered from 540 to 930 whatever the river's course, so they need this
        // scope to stay on the water; the edge and the boat are drawn after it closes.
        using (brush.Inside(river))
        {
            brush.Sky(new SKRect(0, 420, Width, Height), Palette.Of("#F5CFA0"), Palette.Of("#E0B79D"), Palette.Of("#9FA3AC"), Palette.Of("#6F8796"));
            for (var i = 0; i < 90; i++)
            {
                var y = 440 + 280 * brush.Chance();
                Spot at = (brush.Between(540, 930), y);
                // Strokes grow towards the viewer: at y 440 the reach is 4.8 and the thickness
                // 1.06, at 720 they are 49.6 and 2.74.
                var reach = (y - 410) * .16f;
                brush.Line([at + (-reach, 0), at + (0, 1.5f), at + (reach, 0)], 1 + (y - 430) * .006f, Palette.Of(i % 3 == 0 ? "#FFE9C4" : "#5C7383").Thin(.4f));
            }
        }

        brush.Edge(river, 2, Palette.Of("#3C4A52").Thin(.7f));
        brush.Boat((838, 566), 17);
    }

    /// <summary>
    /// Shared by Floor, which draws the towns, and LightLamps, which lights them, so a village
    /// moves with its lights. They are listed from far to near, so nearer towns are painted later.
    /// </summary>
    private static (Spot At, float Size)[] Villages => [((560, 502), 34), ((985, 528), 46), ((470, 566), 54)];

    private static void LightLamps(Brush brush)
    {
        foreach (var (at, size) in Villages)
        {
            foreach (var house in new Spot[] { (-.55f, -.22f), (.5f, -.26f), (-.05f, -.05f), (.72f, .1f), (-.78f, .12f) })
            {
                // House offsets are fractions of the village's size. At (985, 528) with size 46,
                // the house (.5, -.26) has its door at about (1008, 511).
                var door = at + house * size + (0, -size * .1f);
                brush.Shine(Shape.Oval(door, size * .13f, size * .2f), Lamp, .8f);
                brush.Lamplight(door, size * .75f, Lamp.Thin(.55f));
            }
        }

        // These lamps stand at fixed points, tied to nothing: (838, 558) hangs just above the boat
        // at (838, 566) and must be moved with it.
        foreach (var lamp in new Spot[]
        {
            (838, 558), (1180, 470), (1232, 462), (205, 452), (742, 452), (668, 520), (905, 512), (1020, 470), (310, 466), (120, 470),
        })
        {
            brush.Dot(lamp, 1.5f, Palette.Of("#FFE9B8"));
            brush.Lamplight(lamp, 20, Lamp.Thin(.8f));
        }
    }

    /// <summary>The rock on which the stranger stands, under a pine.</summary>
    private static void Ledge(Brush brush)
    {
        // Drawn before the rock, whose outline passes near 597 at this x and so covers the point
        // at 600.
        brush.GreatPine((1452, 600), 470, -.14f, .2f, Dusk);
        brush.Rock(
            [(1140, 760), (1165, 690), (1205, 668), (1262, 655), (1330, 622), (1420, 600), (1520, 590), (1640, 560), (1780, 552), (1780, 760)],
            Palette.Of("#5C6A70"));
        for (var i = 0; i < 70; i++)
        {
            var x = brush.Between(1200, 1720);
            // Follows the slope of the rock: from 668 to 688 at x 1200, from 564 to 584 at x 1720.
            brush.Tuft((x, 668 - (x - 1200) * .2f + brush.Chance() * 20), brush.Between(8, 17));
        }

        // The rock's outline is near 637 at x 1300, so the stranger stands on it; the last pine
        // comes in front of everything.
        brush.Wanderer((1300, 640), 92);
        brush.GreatPine((1690, 640), 560, .06f, .12f, Dusk);
    }
}
