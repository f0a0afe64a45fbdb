/*
 * Draw builds the scene from back to front: sky, four terraces, halls, yard, then large hives,
 * flags and trees, with flowers and bees over it all. Terrace and Draw both use Hive, which scales
 * one basket to the size it is given, so the tiny far ones and the big near ones share their
 * shape. The brush supplies the scatter of hives, flowers and bees, while the fixed numbers keep
 * them in their zones.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Terraces of hives, and infirmaries below them. One is stung first and bandaged at once.</summary>
internal static class SaffronHiveCourt
{
    private static readonly SKColor Roof = Palette.Of("#B98326");

    public static void Draw(Brush brush)
    {
        Court.Sky(brush, "#9CC0C6", "#DDE3CC", "#F9E8B8");
        // Terraces go from the highest to the lowest, at y = 158, 185, 212 and 239 with hives of
        // 12, 17, 22 and 27, so each lower bank covers the foot of the one behind it.
        for (var terrace = 0; terrace < 4; terrace++)
            Terrace(brush, 158 + terrace * 27, 12 + terrace * 5);

        brush.Hall((60, 266), new HallPlan(230, 54, 56) { Roof = Roof, Wood = Palette.Of("#4A3020") });
        brush.Hall((1220, 266), new HallPlan(230, 54, 56) { Roof = Roof, Wood = Palette.Of("#4A3020") });
        brush.Hall((640, 278), new HallPlan(380, 72, 76) { Roof = Roof, Wall = Palette.Of("#F4E6C6"), Wood = Palette.Of("#4A3020"), Bays = 7, Steps = 4 });
        brush.LanternCord((466, 184), (814, 184), 6, 15, Palette.Of("#E3A52E"), .9f);

        Court.Yard(brush, "#EADBAF", "#B4AE78", "#A9B565");
        Court.Steps(brush);
        Court.Lights(brush);
        foreach (var (x, y, size) in new[] { (212f, 316f, 44f), (262, 300, 36), (1068, 316, 44), (1018, 300, 36), (90, 420, 74), (10, 404, 66), (1196, 420, 74), (1276, 404, 66), (-60, 640, 130), (1350, 650, 130) })
            Hive(brush, (x, y), size);

        brush.Flag((140, 366), 200, Palette.Of("#E0A526"), "honeycomb");
        brush.Flag((1110, 366), 200, Palette.Of("#E0A526"), "honeycomb");
        brush.LeafyTree((-140, 500), 400, Palette.Of("#D9B04A"), .08f);
        brush.LeafyTree((1440, 500), 400, Palette.Of("#D9B04A"), -.08f);
        Flowers(brush);
        Bees(brush);
    }

    /// <summary>
    /// Here hives is the size of a hive, not a count. It also sets the spacing and the haze, and
    /// must be above zero, or the loop along the bank would never move on.
    /// </summary>
    private static void Terrace(Brush brush, float y, float hives)
    {
        var bank = Shape.Soft((Stage.Left - 40, 282), (Stage.Left - 20, y + 14), (200, y + 3), (640, y - 8), (1080, y + 3), (Stage.Right + 20, y + 14), (Stage.Right + 40, 282));
        // Smaller hives mean a farther bank and more air in its colour: .42 - 12 * .012 is about
        // .28 for the first, and about .10 for the last with 27.
        brush.Fill(bank, Palette.Of("#B9BE7A").Mix(Court.Air, .42f - hives * .012f));
        brush.Line([(Stage.Left, y + 13), (200, y + 4), (640, y - 7), (1080, y + 4), (Stage.Right, y + 13)], 2.2f, Palette.Of("#6F7443").Thin(.8f), Pressure.Even, .6f);
        // The step grows with the hives, from 27.6 to 62.1. The last term lowers the feet towards
        // the sides, as the bank itself falls: y + 8 in the middle, y + 14 at 500 units from it.
        for (var x = Stage.Left + 20; x < Stage.Right; x += hives * 2.3f)
            Hive(brush, (x + brush.Sway(4), y + 8 + MathF.Abs(x - 640) * .012f), hives);
    }

    /// <summary>A basket of straw, and who lives in it.</summary>
    private static void Hive(Brush brush, Spot foot, float size)
    {
        // The points are fractions of size, measured from the foot by At, so the outline fits any
        // size.
        var hive = Shape.Soft(At(-.44f, 0), At(-.47f, .36f), At(-.3f, .74f), At(0, .92f), At(.3f, .74f), At(.47f, .36f), At(.44f, 0), At(0, -.05f));
        brush.Fill(hive, Palette.Of("#E2B85C"));
        // The bands reach .5 to each side, past the hive's widest .47, so they need this scope to
        // stay within the straw. It closes before the doorway and outline are drawn.
        using (brush.Inside(hive))
        {
            brush.Wash(Shape.Oval(At(.34f, .4f), size * .5f, size * 1.1f), Palette.Of("#7A4F1E").Thin(.6f), size * .07f, .3f, 0);
            // Five bands, each .07 lower in the middle than at its ends. Their width stops
            // shrinking at .8, which holds for sizes under about 29, so the small hives keep
            // visible lines.
            for (var band = 1; band < 6; band++)
                brush.Line([At(-.5f, band * .15f + .04f), At(0, band * .15f - .03f), At(.5f, band * .15f + .04f)], MathF.Max(.8f, size * .028f), Palette.Of("#6B431A").Thin(.75f), Pressure.Even, .3f);
        }

        brush.Fill(Shape.Oval(At(0, .1f), size * .2f, size * .17f), Palette.Of("#3A2716"));
        brush.Shine(Shape.Oval(At(0, .1f), size * .24f, size * .2f), Palette.Of("#FFB84A").Thin(.8f), size * .05f);
        // The outline comes last to cover the ends of the bands, and is at least 1 wide.
        brush.Edge(hive, MathF.Max(1, size * .035f), Palette.Ink);

        // Up is positive here, while y on the picture grows downwards, hence the minus. With foot
        // (212, 316) and size 44, At(0, .92f) is about (212, 275.5).
        Spot At(float across, float up) => foot + (across * size, -up * size);
    }

    private static void Flowers(Brush brush)
    {
        for (var i = 0; i < 240; i++)
        {
            // One share sets both place and size, so lower flowers are larger: 0 gives y = 300 and
            // a head of 2, 1 gives y = 710 and a head of 5. The offset from x = 640 is at least
            // 520, which leaves the middle of the yard free.
            var share = brush.Chance();
            var side = i % 2 == 0 ? -1 : 1;
            Spot at = (640 + side * (520 + share * 230 + brush.Between(0, 190)), 300 + share * 410);
            brush.Line([at, at + (0, -5 - share * 8), at + (brush.Sway(3), -10 - share * 16)], 1.6f, Palette.Of("#5E7F48"), Pressure.Nail);
            brush.Dot(at + (0, -11 - share * 17), 2 + share * 3, Palette.Of(brush.Pick("#E9B93A", "#F3DE92", "#D9783A", "#FBF4E4")));
        }
    }

    private static void Bees(Brush brush)
    {
        for (var i = 0; i < 46; i++)
        {
            // Heights from 120 to 268 keep the bees over the terraces and halls.
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(120, 268));
            brush.Dot(at, 2, 1.5f, Palette.Of("#4A3020"));
            brush.Dot(at + (1, -2), 1.6f, 1, Palette.Cream.Thin(.8f));
        }
    }
}
