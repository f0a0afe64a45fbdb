/*
 * Paints the furniture and people of a market, each from its shadow or rear parts forward, so that
 * later shapes hide the joints of earlier ones. Stall finishes with Awning, which can also be used
 * alone; the other methods stand by themselves. Places are measured from a foot point in fractions
 * of the width or height, with up as negative Y. Surface shading is often painted inside a clip
 * and the ink edge after it. The brush supplies the random choices of goods, straw and people.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What stands about where people trade and watch.</summary>
internal static class Market
{
    /// <summary>A table under a striped cloth, with things on it.</summary>
    public static void Stall(this Brush brush, Spot foot, float width, SKColor cloth)
    {
        var high = width * .72f;
        brush.Wash(Shape.Oval(foot + (width * .04f, 0), width * 1.15f, width * .14f), Palette.Ink.Thin(.35f), 5, .3f, 0);
        // The posts stand .44 of width to each side and go first, so the table hides their lower
        // part and the awning their tops.
        foreach (var side in new[] { -1, 1 })
            brush.Band(
                [foot + (side * width * .44f, 0), foot + (side * width * .44f, -high * .5f), foot + (side * width * .44f, -high)],
                width * .035f, Palette.Of("#7A5233"), 1.5f);
        var table = Shape.Sharp(foot + (-width * .48f, -high * .42f), foot + (width * .48f, -high * .42f), foot + (width * .46f, 0), foot + (-width * .46f, 0));
        brush.Fill(table, Palette.Of("#B98F5F"));
        brush.Wash(table, Palette.Of("#5B3E2B").Thin(.5f), 1, .6f, 0, .03f);
        // Five lines make six boards. The top is .96 of width wide, giving steps of .16; the foot
        // is .92 wide, giving about .154, so the lines lean inwards with the sides.
        for (var i = 1; i < 6; i++)
            brush.Line(
                [foot + (-width * .48f + width * .16f * i, -high * .42f), foot + (-width * .47f + width * .157f * i, -high * .2f), foot + (-width * .46f + width * .154f * i, 0)],
                1.5f, Palette.Ink.Thin(.5f), Pressure.Even);
        brush.Edge(table, 2, Palette.Ink);
        // Nine wares run from -.38 to .38 of width. Each is a dark dot under a slightly smaller
        // coloured one, which leaves a thin rim as its outline.
        for (var i = 0; i < 9; i++)
        {
            var at = foot + (-width * .38f + width * .095f * i, -high * .45f);
            brush.Dot(at, width * .042f, width * .038f, Palette.Ink);
            brush.Dot(at, width * .035f, width * .031f, Palette.Of(brush.Pick("#C9503C", "#E3B04B", "#7FA06A", "#B0683E", "#E9E2D0")));
        }

        // Last, and 1.12 times as wide as the stall, so the cloth juts out beyond both posts.
        Awning(brush, foot + (0, -high), width * 1.12f, width * .26f, cloth);
    }

    /// <summary>Striped cloth over a counter. The spot is the middle of its upper edge.</summary>
    public static void Awning(this Brush brush, Spot top, float width, float fall, SKColor cloth)
    {
        const int Stripes = 8;
        for (var i = 0; i < Stripes; i++)
        {
            // Left and right border of the stripe, counted from the middle: the first goes from
            // -.5 to -.375, the last from .375 to .5.
            var (from, to) = (i / (float)Stripes - .5f, (i + 1) / (float)Stripes - .5f);
            // The upper edge is only .9 as wide as the hem, so the cloth spreads towards the
            // viewer. It reaches from .55 of fall above the spot to .62 below it, where the middle
            // of each stripe hangs as a scallop.
            var stripe = Shape.Soft(
                top + (from * width * .9f, -fall * .55f), top + (to * width * .9f, -fall * .55f), top + (to * width, fall * .4f), top + ((from + to) / 2 * width, fall * .62f), top + (from * width, fall * .4f));
            brush.Fill(stripe, i % 2 == 0 ? cloth : Palette.Of("#F1E7D0"));
            brush.Edge(stripe, 1.3f, Palette.Ink.Thin(.8f));
        }

        // The dark rail runs along the upper ends of the stripes and ties them together.
        brush.Line([top + (-width * .46f, -fall * .58f), top + (0, -fall * .6f), top + (width * .46f, -fall * .58f)], 3, Palette.Ink, Pressure.Even, .3f);
    }

    /// <summary>
    /// The foot is the middle of the base, and the belly is widest at .42 of the height, where it
    /// is .72 of the height across.
    /// </summary>
    public static void Jar(this Brush brush, Spot foot, float height, SKColor glaze)
    {
        brush.Wash(Shape.Oval(foot + (height * .1f, 0), height * .9f, height * .16f), Palette.Ink.Thin(.35f), 3, .3f, 0);
        var jar = Shape.Soft(
            foot + (-height * .2f, 0), foot + (-height * .36f, -height * .42f), foot + (-height * .3f, -height * .74f), foot + (-height * .17f, -height * .84f),
            foot + (height * .17f, -height * .84f), foot + (height * .3f, -height * .74f), foot + (height * .36f, -height * .42f), foot + (height * .2f, 0));
        brush.Fill(jar, glaze);
        using (brush.Inside(jar))
        {
            // Dark on the right and a pale gleam on the left make the jar round; the clip keeps
            // both off the background.
            brush.Wash(Shape.Oval(foot + (height * .28f, -height * .35f), height * .42f, height), Palette.Ink.Thin(.45f), height * .08f, .3f, 0);
            brush.Wash(Shape.Oval(foot + (-height * .17f, -height * .55f), height * .12f, height * .3f), Palette.Cream.Thin(.6f), height * .04f, .2f, 0);
        }

        brush.Edge(jar, MathF.Max(1.4f, height * .035f), Palette.Ink);
        // The lip is centred at .88 and .09 thick, so it covers the flat top of the body at .84.
        brush.Band(
            [foot + (-height * .19f, -height * .88f), foot + (0, -height * .885f), foot + (height * .19f, -height * .88f)],
            height * .09f, glaze.Darker(.3f), 1.5f);
    }

    /// <summary>A drum that stands on the ground, its skin towards the sky.</summary>
    public static void Drum(this Brush brush, Spot foot, float height, SKColor lacquer)
    {
        // Half the drum's width; the belly bulges to 1.12 of it.
        var half = height * .46f;
        brush.Wash(Shape.Oval(foot + (height * .08f, 0), height * 1.3f, height * .24f), Palette.Ink.Thin(.35f), 6, .3f, 0);
        var body = Shape.Soft(
            foot + (-half * .86f, -height * .03f), foot + (-half * 1.12f, -height * .45f), foot + (-half * .95f, -height * .86f),
            foot + (half * .95f, -height * .86f), foot + (half * 1.12f, -height * .45f), foot + (half * .86f, -height * .03f),
            foot + (0, height * .06f));
        brush.Fill(body, lacquer);
        using (brush.Inside(body))
        {
            brush.Wash(Shape.Oval(foot + (half * .9f, -height * .4f), half, height * 1.2f), Palette.Ink.Thin(.5f), height * .08f, .3f, 0);
            // Thirteen studs go from -half to half, with the seventh in the middle. The sine is
            // zero at both ends and lowers the middle one by .09 of height, so the row curves
            // around the barrel like the near side of the skin.
            for (var i = 0; i < 13; i++)
                brush.Dot(foot + (-half + half * i / 6, -height * .74f + MathF.Sin(i * MathF.PI / 12) * height * .09f), height * .021f, Palette.Of("#E0B65A"));
        }

        brush.Edge(body, height * .026f, Palette.Ink);
        // Painted over the body, whose straight upper edge would otherwise show across the oval of
        // the skin.
        var skin = Shape.Oval(foot + (0, -height * .86f), half * 1.95f, height * .3f);
        brush.Fill(skin, Palette.Of("#F0E2C2"));
        brush.Wash(Shape.Oval(foot + (0, -height * .86f), half * .8f, height * .12f), Palette.Of("#B98F5F").Thin(.6f), height * .04f, .4f, 0);
        brush.Edge(skin, height * .024f, Palette.Ink);
        // The two sticks are given in units of height and scaled only when drawn. Their lower
        // ends, at -.9 and -.92, fall within the skin, so they come after it and seem to rest
        // there.
        foreach (var (from, to) in new (Spot, Spot)[] { ((-.2f, -1.3f), (.12f, -.9f)), ((.46f, -1.24f), (.02f, -.92f)) })
            brush.Band([foot + from * height, foot + from.Towards(to, .5f) * height, foot + to * height], height * .035f, Palette.Of("#D9BE86"), 1.8f);
    }

    /// <summary>Clothes on a cross of sticks. Nobody is taken in, least of all the crows.</summary>
    public static void Scarecrow(this Brush brush, Spot foot, float height, SKColor coat)
    {
        brush.Band([foot, foot + (0, -height * .4f), foot + (0, -height * .8f)], height * .035f, Palette.Of("#8E6B48"), 1.4f);
        brush.Band([At(-.42f, .6f), At(0, .63f), At(.42f, .58f)], height * .03f, Palette.Of("#8E6B48"), 1.4f);
        // Sixteen straws, turn by turn left and right, so eight for each hand. They start at .38,
        // within the sleeve, and the coat painted next hides their roots.
        for (var i = 0; i < 16; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            brush.Line(
                [At(side * .38f, .6f), At(side * .45f, .57f + brush.Sway(.03f)), At(side * brush.Between(.48f, .54f), .54f + brush.Sway(.07f))],
                height * .018f, Palette.Of("#E0C26A"), Pressure.Nail);
        }

        var cloth = Shape.Soft(
            At(-.4f, .65f), At(-.1f, .7f), At(.1f, .7f), At(.4f, .63f), At(.38f, .52f), At(.17f, .52f), At(.2f, .24f), At(.07f, .28f), At(-.04f, .2f),
            At(-.2f, .27f), At(-.16f, .53f), At(-.39f, .54f));
        brush.Fill(cloth, coat);
        using (brush.Inside(cloth))
        {
            // A dark fold and a red patch, clipped to the coat so that neither runs over its
            // ragged hem.
            brush.Dry([At(.1f, .7f), At(.13f, .5f), At(.1f, .2f)], height * .16f, Palette.Ink.Thin(.4f), .2f, .7f);
            brush.Fill(Shape.Sharp(At(-.13f, .45f), At(-.02f, .46f), At(-.03f, .35f), At(-.14f, .36f)), Palette.Of("#C9503C"));
        }

        brush.Edge(cloth, height * .016f, Palette.Ink);
        // The head covers the top of the pole, which ends at .8, and the hat then covers the top
        // of the head.
        var head = Shape.Oval(At(0, .78f), height * .17f, height * .19f);
        brush.Fill(head, Palette.Of("#E6D3A6"));
        brush.Edge(head, height * .014f, Palette.Ink);
        brush.Dot(At(-.03f, .79f), height * .011f, Palette.Ink);
        brush.Dot(At(.035f, .79f), height * .011f, Palette.Ink);
        brush.Line([At(-.035f, .735f), At(0, .725f), At(.04f, .74f)], height * .01f, Palette.Ink, Pressure.Even);
        var hat = Shape.Soft(At(-.2f, .84f), At(-.08f, .87f), At(-.05f, 1), At(.07f, .99f), At(.09f, .87f), At(.2f, .83f), At(0, .82f));
        brush.Fill(hat, Palette.Of("#C9A566"));
        brush.Edge(hat, height * .014f, Palette.Ink);

        Spot At(float across, float up) => foot + (across * height, -up * height);
    }

    /// <summary>Rows of people who have come to see somebody else hit somebody.</summary>
    public static void Crowd(this Brush brush, Spot from, Spot to, int people, float size, float haze, SKColor air)
    {
        // The rear row comes first, 1.24 of size higher than the front one, so that nearer people
        // overlap those behind.
        for (var row = 0; row < 3; row++)
        {
            for (var i = 0; i < people; i++)
            {
                // The odd row is moved by half a place, so its heads show in the gaps. Among ten
                // people a place is .1 of the way, the shift .05, and the random sway is small
                // beside it. With zero people the loop body is never entered, so nothing is
                // divided by zero.
                var at = from.Towards(to, (i + .5f * (row % 2) + brush.Sway(.2f)) / people) + (0, (row - 2) * size * .62f);
                var cloth = Palette.Of(brush.Pick("#5E7F95", "#A9654A", "#7F9A86", "#8A6646", "#6B5F73", "#C79A4C")).Mix(air, haze);
                var skin = Palette.Of(brush.Pick("#F1D3B2", "#E2B68E", "#CF9A70")).Mix(air, haze);
                brush.Fill(
                    Shape.Soft(at + (-size * .48f, size * .7f), at + (-size * .4f, size * .14f), at + (0, -size * .04f), at + (size * .4f, size * .14f), at + (size * .48f, size * .7f)),
                    cloth);
                brush.Dot(at + (0, -size * .25f), size * .25f, size * .29f, skin);
                // About three in ten wear a straw hat; the rest get hair, mixed a little further
                // into the air than the clothes.
                if (brush.Chance() < .3f)
                    brush.Fill(
                        Shape.Soft(at + (-size * .5f, -size * .36f), at + (0, -size * .74f), at + (size * .5f, -size * .36f), at + (0, -size * .3f)),
                        Palette.Of("#C9A566").Mix(air, haze));
                else
                    brush.Fill(
                        Shape.Soft(at + (-size * .27f, -size * .22f), at + (-size * .2f, -size * .54f), at + (size * .2f, -size * .54f), at + (size * .27f, -size * .22f), at + (0, -size * .38f)),
                        Palette.Ink.Mix(air, haze + .1f));
            }
        }
    }
}
