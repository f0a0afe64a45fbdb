/*
 * Paints a sand arena with a standing stone, crowded stands and a fence onto the given brush. Draw
 * works from back to front: sky, hills and trees, then Stands and Stone, then the floor, and after
 * it Sand and Sides, with sunlight over everything at the end. Stands and fence are built once for
 * side -1 and once for side 1 about x 640. The helpers keep no state, so what ties them together
 * is the order of calls and the coordinates they have in common.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A ring of sand at noon, with everybody there who has an opinion.</summary>
internal static class NoonStone
{
    private static readonly SKColor Air = Palette.Of("#EADFC8");

    public static void Draw(Brush brush)
    {
        brush.Heavens(Palette.Of("#F1E7CF"), Palette.Of("#86AEBB").Thin(.85f), Palette.Of("#C6D3C6").Thin(.6f), Palette.Of("#F3E6C4").Thin(.6f));
        brush.Range((640, 190), 1900, 120, 9, .62f, Air);
        brush.Mist((640, 196), 1900, 46, .8f, Air);
        foreach (var (x, size) in new[] { (-150f, 150f), (60, 130), (1220, 130), (1420, 155) })
            brush.LeafyTree((x, 224), size, Palette.Of("#7F9F62"), 0, .25f, Air);

        Stands(brush);
        // Has to follow Stands. The two stands stop at x 534 and 746, and the foot of the stone,
        // 520 to 764, covers their inner ends.
        Stone(brush);
        // The stands and the stone reach down to between 268 and 278, a little below this line at
        // 262, so the ground drawn now hides their lower edges.
        brush.Floor(Palette.Of("#E3CFA6"), Palette.Of("#C9A774"), Palette.Of("#9A8F74"), 262);
        Sand(brush);
        Sides(brush);
        brush.Sunlight((640, 40), 900, Palette.Of("#FFF3CF").Thin(.3f));
    }

    private static void Stands(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // Inner and outer ends as seen from the middle. On the left near is 534 and far is
            // -260, so near is the larger x there and code below must not take it for the left
            // edge.
            var near = 640 + side * 106f;
            var far = 640 + side * 900f;
            brush.Fill(Shape.Sharp((near, 268), (near, 176), (far, 160), (far, 268)), Palette.Of("#8E6B48"));
            brush.Wash(Shape.Sharp((near, 268), (near, 176), (far, 160), (far, 268)), Palette.Of("#4B3626").Thin(.6f), 2, .6f, 0, .02f);
            // The crowd goes in before the posts and the rail, which then stand in front of it.
            brush.Crowd((near + side * 16, 208), (far, 202), 27, 29, 0, Air);
            for (var i = 0; i <= 26; i++)
            {
                // Spreads 27 posts evenly from near to far, both ends included, about 30.5 apart.
                // The product is a float before it is divided, so no place is rounded off.
                var x = near + (far - near) * i / 26;
                brush.Band([(x, 270), (x, 251), (x, 233)], 8, Palette.Of("#A97C4E"), 1.6f);
            }

            brush.Band([(near, 241), ((near + far) / 2, 241), (far, 241)], 8, Palette.Of("#B98F5F"), 1.8f);
            // The left flags stand 24 further out than a true mirror would put them: for 180 the
            // pair is at x 820 and x 436.
            foreach (var (x, colour, emblem) in new[]
            {
                (180f, "#24406E", "quill-ink"), (300, "#E0A526", "honeycomb"), (420, "#7F9A86", "heron"), (540, "#B4532A", "key"),
                (660, "#6B3A75", "drum"), (780, "#8A6242", "amphora"),
            })
                brush.Flag((640 + side * x - (side < 0 ? 24 : 0), 172), 122, Palette.Of(colour), emblem);
        }
    }

    /// <summary>The stone that throws no shadow at noon. The bouts end when it does.</summary>
    private static void Stone(Brush brush)
    {
        // Laid first, so that the rock covers its middle and the dark shows only round the foot.
        brush.Wash(Shape.Oval((640, 264), 190, 24), Palette.Ink.Thin(.35f), 6, .3f, 0);
        brush.Rock([(556, 268), (562, 190), (574, 124), (596, 96), (650, 74), (702, 88), (716, 130), (722, 198), (728, 268), (640, 272)], Palette.Of("#BDB5A0"));
        brush.Rock([(520, 274), (528, 258), (570, 252), (640, 250), (712, 252), (756, 258), (764, 274), (640, 278)], Palette.Of("#A9A18C"));
        // The ring and the sun emblem share the centre (642, 146) and the size 34. Change both or
        // neither.
        brush.Dry(Strikes.Arc((642, 146), 34, -2.4f, 3.7f), 5, Palette.Red.Thin(.9f), 0, .5f, bristle: 1.1f);
        brush.Emblem("sun", (642, 146), 34, Palette.Red.Thin(.9f));
    }

    private static void Sand(Brush brush)
    {
        brush.Dry(Strikes.Arc((640, 446), 640, 2.9f, 9.1f, .29f), 20, Palette.Of("#FBF1D8").Thin(.85f), .05f, .6f, Pressure.Even, 1.4f);
        for (var i = 0; i < 130; i++)
        {
            Spot at = (brush.Between(Stage.Left, Stage.Right), brush.Between(290, 715));
            var reach = brush.Between(10, 40);
            // A shallow ripple whose middle rises by .07 of its reach: 40 long gives 2.8 high.
            brush.Line([at, at + (reach * .5f, -reach * .07f), at + (reach, 0)], 1.5f, Palette.Of("#8E6F46").Thin(.3f), roughness: .6f);
        }
    }

    private static void Sides(Brush brush)
    {
        foreach (var side in new[] { -1, 1 })
        {
            for (var i = 0; i < 7; i++)
            {
                // Runs from 0 at the far post to 1 at the nearest. The float divisor matters, as 6
                // alone would give 0 for all but the last post.
                var share = i / 6f;
                Spot foot = (640 + side * (590 + share * 240), 300 + share * 400);
                // Posts grow and thicken as they come nearer: 66 high and 11 thick at share 0, 142
                // high and 20 thick at share 1.
                brush.Band([foot, foot + (0, -34 - share * 40), foot + (0, -66 - share * 76)], 11 + share * 9, Palette.Of("#A97C4E"), 2);
            }

            // The three points sit at the x of posts 0, 3 and 6 (offsets 590, 710 and 830), so
            // both rails must be worked out again if the fence line moves. At post 3, which runs
            // from 500 up to 396, the rails pass at 400 and 438.
            brush.Line([(640 + side * 590, 256), (640 + side * 710, 400), (640 + side * 830, 596)], 8, Palette.Of("#C9A566"), Pressure.Tail, .2f);
            brush.Line([(640 + side * 590, 278), (640 + side * 710, 438), (640 + side * 830, 650)], 8, Palette.Of("#C9A566"), Pressure.Tail, .2f);
        }

        brush.Flag((-64, 480), 300, Palette.Of("#C9402F"), "crossed-swords");
        brush.Flag((1302, 480), 300, Palette.Of("#C9402F"), "crossed-swords");
        brush.Drum((-140, 690), 150, Palette.Of("#B4532A"));
        brush.Jar((1440, 660), 120, Palette.Of("#5E7F8A"));
        brush.Jar((1380, 690), 84, Palette.Of("#A9654A"));
    }
}
