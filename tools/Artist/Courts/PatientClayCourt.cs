/*
 * Paints its scene from back to front around one large kiln. Draw sets the sky, four outer sheds,
 * the kiln and two nearer sheds, and only then the floor, which has its own colours instead of
 * those of Court.Yard. Firelight, pots, flags and trees come on top of it. Kiln builds its parts
 * in shares of its own width and height, while Shed puts shelves and pots into an open hall.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Sheds around a great kiln. Whatever cracked is still good for flowers.</summary>
internal static class PatientClayCourt
{
    private static readonly SKColor Roof = Palette.Of("#7A5A40");
    private static readonly SKColor Glaze = Palette.Of("#7FB0BF");

    public static void Draw(Brush brush)
    {
        Court.Sky(brush, "#A3B6B4", "#DDD3BC", "#F5DDB4");
        Shed(brush, (-110, 264), 220);
        Shed(brush, (130, 264), 230);
        Shed(brush, (1150, 264), 230);
        Shed(brush, (1390, 264), 220);
        Kiln(brush, (640, 280), 430, 170);
        // These two overlap the kiln and so come after it: the left one ends at 352 + 95 = 447,
        // the kiln starts at 425.
        Shed(brush, (352, 272), 190);
        Shed(brush, (928, 272), 190);

        brush.Floor(Palette.Of("#DFC29C"), Palette.Of("#A07A58"), Palette.Of("#8F9A94"), 276);
        brush.Paving(Palette.Of("#6B4A35"), .12f);
        brush.Verges(Palette.Of("#A59C6A"), 510, 730);
        brush.Lamplight((640, 300), 460, Palette.Of("#FF8A3C").Thin(.55f));
        // The pots go from far to near, so that nearer ones cover those behind. With share, y
        // grows from 300 to 690 and the base size from 30 to about 112, while i switches between
        // left and right.
        for (var i = 0; i < 40; i++)
        {
            var share = i / 40f;
            var side = i % 2 == 0 ? -1 : 1;
            var size = 30 + share * 84;
            Pots(brush, (640 + side * (500 + share * 250 + brush.Between(0, 170)), 300 + share * 400), size * brush.Between(.6f, 1));
        }

        brush.Flag((120, 372), 200, Palette.Of("#8A6242"), "amphora");
        brush.Flag((1120, 372), 200, Palette.Of("#8A6242"), "amphora");
        brush.LeafyTree((-180, 420), 320, Palette.Of("#94A05C"), .06f);
        brush.LeafyTree((1466, 420), 320, Palette.Of("#94A05C"), -.06f);
    }

    private static void Pots(Brush brush, Spot foot, float size) => brush.Jar(foot, size, brush.Pick(Glaze, Palette.Of("#B0714C"), Palette.Of("#8A6242"), Palette.Of("#D2AE82"), Glaze.Darker(.2f)));

    /// <summary>A hill of bricks with a fire in it that has not gone out since somebody's grandmother.</summary>
    private static void Kiln(Brush brush, Spot foot, float width, float height)
    {
        // The chimney starts at .8 of the height, below the dome's top at 1, so the dome drawn
        // later hides its foot.
        var chimney = Shape.Sharp(At(-.07f, .8f), At(-.05f, 1.32f), At(.05f, 1.32f), At(.07f, .8f));
        // Smoke goes before the chimney, whose top covers the lowest puff. The puffs drift to the
        // right, grow from 34 by 24 to 125 by 80 and fade from .5 to .15.
        for (var i = 0; i < 8; i++)
            brush.Glow(Shape.Oval(At(.02f + i * .035f, 1.36f + i * .1f), 34 + i * 13, 24 + i * 8), Palette.Of("#8C8078").Thin(.5f - i * .05f), 8);
        brush.Fill(chimney, Palette.Of("#A8714E"));
        brush.Edge(chimney, 2.2f, Palette.Ink);
        var dome = Shape.Soft(At(-.5f, 0), At(-.5f, .34f), At(-.36f, .76f), At(0, 1), At(.36f, .76f), At(.5f, .34f), At(.5f, 0), At(0, -.02f));
        brush.Fill(dome, Palette.Of("#C08A62"));
        using (brush.Inside(dome))
        {
            brush.Wash(Shape.Oval(At(.38f, .4f), width * .5f, height * 1.4f), Palette.Of("#5B3524").Thin(.6f), 18, .4f, 0);
            for (var row = 1; row < 13; row++)
            {
                var up = row / 13f;
                // The courses bow upwards, with the middle .08 higher than the ends. They run past
                // the dome on both sides, and drawing inside its shape keeps them on it.
                brush.Line([At(-.52f, up - .06f), At(0, up + .02f), At(.52f, up - .06f)], 1.7f, Palette.Of("#5B3524").Thin(.6f), Pressure.Even, .5f);
                for (var brick = 0; brick < 17; brick++)
                {
                    // Odd rows shift by half a brick, so joints do not line up: row 1 starts at
                    // -.47, row 2 at -.5.
                    var x = -.5f + (brick + row % 2 * .5f) / 17;
                    brush.Line([At(x, up - .07f), At(x, up - .03f), At(x, up + .01f)], 1.3f, Palette.Of("#5B3524").Thin(.5f), Pressure.Even);
                }
            }
        }

        brush.Edge(dome, 3, Palette.Ink);
        foreach (var (x, wide, tall) in new[] { (-.3f, .09f, .24f), (0, .17f, .44f), (.3f, .09f, .24f) })
        {
            var mouth = Shape.Soft(At(x - wide / 2, 0), At(x - wide / 2, tall * .6f), At(x, tall), At(x + wide / 2, tall * .6f), At(x + wide / 2, 0));
            brush.Fill(mouth, Palette.Of("#3A211A"));
            // The ovals turn the shares back into lengths: the middle mouth is .17 * 430 = 73 wide
            // and .44 * 170 = 75 high.
            brush.Wash(Shape.Oval(At(x, tall * .2f), width * wide, height * tall * .6f), Palette.Of("#E0652C").Thin(.9f), 5, .4f, 0);
            brush.Shine(mouth, Palette.Of("#FF8A3C").Thin(.8f), 10);
            brush.Shine(Shape.Oval(At(x, tall * .26f), width * wide * .7f, height * tall * .6f), Palette.Of("#FFC46A"), 4);
            brush.Edge(mouth, 2.4f, Palette.Ink);
        }

        // Measures from the middle of the base, with up turned into minus y: At(.5f, 1) on this
        // kiln is (855, 110).
        Spot At(float across, float up) => foot + (across * width, -up * height);
    }

    /// <summary>A roof on posts, with three shelves of what is drying.</summary>
    private static void Shed(Brush brush, Spot foot, float width)
    {
        brush.Hall(foot, new HallPlan(width, 62, 46) { Bays = 3, Steps = 0, Open = true, Roof = Roof, Wood = Palette.Of("#8E6B48") });
        for (var shelf = 0; shelf < 3; shelf++)
        {
            // Shelves lie 17 apart and pots are about 11 high, which leaves some 6 free above
            // them.
            var y = foot.Y - 3 - shelf * 17;
            brush.Line([(foot.X - width * .46f, y), (foot.X, y), (foot.X + width * .46f, y)], 2.4f, Palette.Of("#B98F5F"), Pressure.Even);
            // A shed 190 wide gets 12 pots on a shelf. The limits lie inside the plank's .46, so
            // that the outer pots do not hang over its ends.
            for (var x = foot.X - width * .42f; x < foot.X + width * .43f; x += 14)
            {
                var pot = Shape.Soft((x - 3, y), (x - 5, y - 5), (x - 2.4f, y - 11), (x + 2.4f, y - 11), (x + 5, y - 5), (x + 3, y));
                brush.Fill(pot, brush.Pick(Glaze, Palette.Of("#D2AE82"), Palette.Of("#B0714C")));
                brush.Edge(pot, 1, Palette.Ink.Thin(.9f));
            }
        }

        brush.Shine(Shape.Oval(foot + (0, -44), 16, 12), Palette.Of("#FFC766"), 4);
    }
}
