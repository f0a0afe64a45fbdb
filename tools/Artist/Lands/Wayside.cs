/*
 * Paints four separate places, each by its own method on the brush it is given. Every scene works
 * from far to near: background first, then buildings or stage, then ground, and last whatever
 * stands closest to the viewer. Later strokes lie over earlier ones, so moving a call changes what
 * hides what. Most scenes are built around x 640, with a side of -1 or 1 mirroring the pairs.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Places that no map shows, and everybody finds.</summary>
internal static class Wayside
{
    /// <summary>
    /// The far colour for the ranges and the rock of TwentySteps and for the crowd in Theatre.
    /// </summary>
    private static readonly SKColor Air = Palette.Of("#EAE0C8");

    /// <summary>Halfway between any two places, says the landlord. One window is always lit.</summary>
    public static void HalfwayInn(Brush brush)
    {
        Barleydown.Country(brush, "#E3D3AC", "#A9A47C");
        brush.Wood((180, 262), 460, 40, 40, 60, .4f);
        brush.Wood((1130, 262), 460, 40, 40, 60, .4f);
        // The open shed spans about 790 to 1010. The bale and the pot are drawn later, at 864 and
        // 932, so that they appear inside it.
        brush.Hall((900, 272), new HallPlan(220, 56, 58) { Bays = 3, Steps = 0, Open = true, Roof = Palette.Of("#7A6A4A"), Wood = Palette.Of("#8E6B48") });
        // The upper storey shares its middle, 600, with the ground floor below, but stands 80
        // higher and is narrower. It goes first, so that the lower building is painted over its
        // foot.
        brush.Hall((600, 196), new HallPlan(300, 48, 66) { Bays = 5, Steps = 0, Glow = 0, Roof = Palette.Of("#7A4B38"), Wood = Palette.Of("#6B4A35") });
        brush.Hall((600, 276), new HallPlan(420, 74, 44) { Bays = 7, Steps = 3, Roof = Palette.Of("#7A4B38"), Wood = Palette.Of("#6B4A35") });
        brush.Drawn("round-straw-bale", (864, 252), 40, Palette.Of("#DDBE72"), 2.6f);
        brush.Drawn("cooking-pot", (932, 250), 44, Palette.Of("#6F7678"), 2.6f);
        brush.Seal("ladle", (392, 206), 36, Palette.Red);
        // The cord's ends lie 202 to either side of 600, just within the ground floor's 420. Move
        // them along with the inn.
        brush.LanternCord((398, 190), (802, 190), 5, 20, Palette.Of("#C2452F"), 1);
        Court.Lights(brush);
        // The grass begins about 520 from the middle at the horizon and 700 at the lower edge, so
        // its border runs roughly from x 120 to -60 on the left, and likewise on the right.
        brush.Verges(Palette.Of("#A4B167"), 520, 700);
        brush.Willow((-110, 500), 420, Palette.Of("#9DAF62"), .06f);
        brush.Cart((1290, 497), 160, Palette.Of("#D9C8A2"));
        brush.LeafyTree((1440, 560), 420, Palette.Of("#86A558"), -.1f);
        brush.Jar((40, 640), 120, Palette.Of("#A9654A"));
        brush.Jar((-40, 680), 150, Palette.Of("#5E7F8A"));
    }

    /// <summary>Sand, straw men and a bench for opinions.</summary>
    public static void PracticeYard(Brush brush)
    {
        Court.Sky(brush);
        Court.Wall(brush, Stage.Left, 1500, Palette.Of("#5C5148"));
        brush.Hall((300, 266), new HallPlan(250, 58, 56) { Roof = Palette.Of("#5C5148"), Bays = 5, Steps = 1 });
        brush.Hall((980, 266), new HallPlan(250, 58, 56) { Roof = Palette.Of("#5C5148"), Bays = 5, Steps = 1 });
        // The dummies stand at 268, exactly where the floor painted afterwards begins, so their
        // feet meet its edge.
        foreach (var (x, size) in new[] { (520f, 92f), (600, 98), (680, 98), (760, 92) })
            brush.Standing("target-dummy", (x, 268), size, Palette.Of("#DDBE72"), 3);
        brush.LanternCord((420, 168), (860, 168), 7, 16, Palette.Of("#C2452F"), .9f);
        brush.Floor(Palette.Of("#E8D8B2"), Palette.Of("#C2A577"), Palette.Of("#9A8F74"), 268);
        // Short raked marks in the sand. They start at 290 or lower, which keeps them off the wall
        // and the buildings.
        for (var i = 0; i < 150; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 715));
            var reach = brush.Between(10, 40);
            brush.Line([at, at + (reach * .5f, -reach * .07f), at + (reach, 0)], 1.5f, Palette.Of("#8E6F46").Thin(.28f), roughness: .6f);
        }

        brush.Verges(Palette.Of("#A4A66F"), 530, 730);
        Court.Lights(brush);
        foreach (var side in new[] { -1, 1 })
        {
            // The benches centre on x 0 and 1280. All their parts are offsets from this point, so
            // changing it moves shadow, legs and seat together.
            Spot bench = (640 + side * 640, 392);
            brush.Wash(Shape.Oval(bench + (4, 0), 190, 16), Palette.Ink.Thin(.36f), 5, .3f, 0);
            foreach (var leg in new[] { -64, 64 })
                brush.Band([bench + (leg, 0), bench + (leg, -14), bench + (leg, -30)], 9, Palette.Of("#7A5233"), 1.8f);
            // The seat comes after the legs, which end at -30, and its thickness hides their tops.
            brush.Band([bench + (-86, -32), bench + (0, -33), bench + (86, -32)], 12, Palette.Of("#B98F5F"), 2.2f);
            brush.StoneLamp((640 + side * 470, 318), 62, .8f);
        }

        // The nearest dummy and the target come after the ground and the benches, since their feet
        // are far lower, at 650 and 660.
        brush.Standing("target-dummy", (-50, 650), 190, Palette.Of("#DDBE72"), 4.4f);
        brush.Target((1340, 660), 170);
        brush.LeafyTree((-190, 420), 330, Palette.Of("#86A558"), .06f);
        brush.LeafyTree((1480, 420), 330, Palette.Of("#C9823A"), -.06f);
    }

    /// <summary>On each step somebody who is better than the last. The railing was removed for honesty.</summary>
    public static void TwentySteps(Brush brush)
    {
        brush.Heavens(Palette.Of("#EFEADC"), Palette.Of("#7FA3B6").Thin(.9f), Palette.Of("#C9D3D0").Thin(.8f), Palette.Of("#F4E4C4").Thin(.8f));
        brush.Range((300, 240), 1000, 210, 6, .5f, Air);
        brush.Range((1000, 240), 1000, 210, 6, .5f, Air);
        // Three bands of mist, at 224, 244 and 264, cover the feet of the ranges. They come before
        // the rock, which must rise out of them.
        for (var row = 0; row < 3; row++)
            brush.Mist((640, 224 + row * 20), 1900, 50, .8f);
        // The rock lies under the stairs and must stay wider than they are: at its top it spans
        // 590 to 690, while the first step needs only 616 to 664.
        brush.Rock([(330, 286), (400, 190), (520, 90), (590, 36), (690, 36), (760, 90), (880, 190), (950, 286)], Palette.Of("#A9A594"), .06f, Air);
        for (var step = 0; step < 20; step++)
        {
            // Twenty steps divided by 19 take share from 0 to 1. The tops are 12 apart and the
            // thickness grows from 7 to 14, so rock shows between the upper steps, while from step
            // 14 on each is overlapped by the next.
            var share = step / 19f;
            var half = 24 + share * 96;
            var y = 38 + share * 228;
            var tall = 7 + share * 7;
            var stone = Shape.Sharp((640 - half, y), (640 + half, y), (640 + half + 4, y + tall), (640 - half - 4, y + tall));
            brush.Fill(stone, Palette.Of(step % 2 == 0 ? "#DED6C0" : "#C4BBA2"));
            brush.Edge(stone, 1.3f, Palette.Ink.Thin(.8f));
            // Picks steps 1, 4, 7 and so on to 19, which puts a pair of lamps beside the lowest
            // step. They grow from about 27 to 52 on the way down.
            if (step % 3 == 1)
            {
                brush.StoneLamp((640 - half - 22, y + tall), 26 + share * 26, 1);
                brush.StoneLamp((640 + half + 22, y + tall), 26 + share * 26, 1);
            }
        }

        Court.Yard(brush, "#DFD8C4", "#8FA0A4", "#97A282");
        Court.Lights(brush);
        brush.GreatPine((-70, 500), 430, .12f);
        brush.GreatPine((1366, 500), 430, -.12f);
        brush.Mist((-60, 640), 520, 90, .7f);
        brush.Mist((1350, 650), 520, 90, .7f);
    }

    /// <summary>A theatre, an empty chair, and somebody who has waited forty years for it.</summary>
    public static void Theatre(Brush brush)
    {
        brush.Paper(Stage.All, Palette.Of("#D9C4A0"), .6f);
        // The back wall reaches 282, past the floor's start at 266, so that no bare paper shows
        // between them.
        brush.Fill(Shape.Sharp((Stage.Left, 0), (Stage.Right, 0), (Stage.Right, 282), (Stage.Left, 282)), Palette.Of("#6B4438"));
        for (var x = Stage.Left; x < Stage.Right; x += 70)
            brush.Band([(x, 282), (x, 140), (x, -4)], 12, Palette.Of("#7C4A36"), 2);
        brush.Fill(Shape.Sharp((330, 264), (330, 40), (950, 40), (950, 264)), Palette.Of("#E8D6AE"));
        // Has the same corners as the backdrop filled just above; change both together, or the
        // painted landscape will no longer fit its cloth.
        using (brush.Inside(Shape.Sharp((330, 264), (330, 40), (950, 40), (950, 264))))
        {
            // Takes the backdrop's own colour where the real hills of TwentySteps take Air.
            brush.Range((640, 250), 760, 150, 5, .3f, Palette.Of("#E8D6AE"));
            brush.Glow(Shape.Oval((800, 96), 54, 54), Palette.Of("#C9503C"), 1);
            brush.Mist((640, 250), 700, 40, .8f);
        }

        foreach (var side in new[] { -1, 1 })
        {
            for (var fold = 0; fold < 7; fold++)
            {
                // Each fold hangs 21 nearer the middle than the last and is painted over it; on
                // the right they go from 966 to 840.
                var x = 640 + side * (326 - fold * 21);
                // The foot swings outward as fold grows, so the curtain looks drawn aside. On the
                // right, fold 0 ends at 966 to 986, and fold 6, hung at 840, ends at 870 to 884.
                var cloth = Shape.Soft((x, 34), (x - side * 22, 34), (x - side * (16 - fold * 2), 160), (x + side * fold * 5, 272), (x + side * (20 + fold * 4), 272), (x + side * 3, 160));
                brush.Fill(cloth, Palette.Of(fold % 2 == 0 ? "#A93226" : "#8A2A22"));
                brush.Edge(cloth, 1.5f, Palette.Ink.Thin(.8f));
            }

            brush.PaperLantern((640 + side * 400, 60), 44, Palette.Of("#C2452F"), 1);
            brush.PaperLantern((640 + side * 520, 40), 44, Palette.Of("#E3B04B"), 1);
            brush.PaperLantern((640 + side * 660, 60), 50, Palette.Of("#C2452F"), 1);
        }

        // The rail follows the curtains because it has to hide their upper edges at 34.
        brush.Band([(300, 34), (640, 30), (980, 34)], 22, Palette.Of("#B8892F"), 2.6f);
        // The chair's foot is at 262, above the floor's start at 266, so the floor painted later
        // leaves its legs standing.
        Spot chair = (640, 262);
        foreach (var leg in new[] { -24, 24 })
        {
            brush.Band([chair + (leg, 0), chair + (leg, -20), chair + (leg, -40)], 6, Palette.Of("#6B4A35"), 1.6f);
            brush.Band([chair + (leg, -40), chair + (leg * .94f, -74), chair + (leg * .9f, -108)], 6, Palette.Of("#6B4A35"), 1.6f);
        }

        brush.Band([chair + (-30, -42), chair + (0, -42), chair + (30, -42)], 9, Palette.Of("#A9784A"), 2);
        brush.Band([chair + (-24, -100), chair + (0, -104), chair + (24, -100)], 9, Palette.Of("#A9784A"), 2);
        brush.Floor(Palette.Of("#CDA878"), Palette.Of("#8A5E3C"), Palette.Of("#5B3E2B"), 266);
        // The joints fan out from 640, 50 apart at the back, 88 midway and 136 at the front, which
        // gives the stage its depth.
        for (var board = -16; board <= 16; board++)
            brush.Line([(640 + board * 50, 268), (640 + board * 88, 470), (640 + board * 136, 740)], 2, Palette.Ink.Thin(.3f), Pressure.Even, .5f);
        // The light comes after the floor and the chair so that it falls on both, but before the
        // crowd, which stays out of it.
        brush.Lamplight((640, 200), 420, Palette.Of("#FFC066").Thin(.8f));
        foreach (var side in new[] { -1, 1 })
        {
            // Rows go from back to front, at 400, 530 and 660, with sizes 58, 84 and 110. Each
            // also begins 70 further out, which keeps the middle of the stage clear.
            for (var row = 0; row < 3; row++)
                brush.Crowd((640 + side * (590 + row * 70), 400 + row * 130), (640 + side * (850 + row * 60), 400 + row * 130), 4, 58 + row * 26, 0, Air);
        }
    }
}
