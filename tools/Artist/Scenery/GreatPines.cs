/*
 * Paints pines close to the viewer, from the roots up to single needles. GreatPine lays out a bent
 * centre line, has Trunk paint along it and hangs branches on the same line; a Branch sets pads,
 * and a Pad is two rows of fans. Sizes follow from the height of the tree, while haze and mist
 * colour travel down the calls so that wood and needles fade together. Later strokes cover earlier
 * ones, so the order of the loops decides what looks near.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Pines seen from near: scaly trunks and pads of needles that spread like fans.</summary>
internal static class GreatPines
{
    /// <param name="brush">The hand.</param>
    /// <param name="foot">Where the trunk stands.</param>
    /// <param name="height">Up to the highest needles.</param>
    /// <param name="lean">How far the top leans to the right, as a share of the height.</param>
    /// <param name="haze">0 stands near, 1 is lost in the mist.</param>
    /// <param name="air">The colour of that mist.</param>
    public static void GreatPine(this Brush brush, Spot foot, float height, float lean = 0, float haze = 0, SKColor? air = null)
    {
        var mist = air ?? Palette.Mist;
        // The trunk swings right, left and right about its lean: at a height of 500 without lean,
        // the bends lie at +20, -17.5 and +15. It ends at .9 of the height, which leaves room for
        // the needles on top.
        Spot[] way =
        [
            foot,
            foot + ((lean * .1f + .04f) * height, -height * .2f),
            foot + ((lean * .35f - .035f) * height, -height * .45f),
            foot + ((lean * .75f + .03f) * height, -height * .68f),
            foot + (lean * height, -height * .9f),
        ];
        Trunk(brush, way, height * .034f, haze, mist);

        var trunk = Curve.Open(way);
        const int Branches = 10;
        // Goes from the top down, so that lower branches cover higher ones. Shares run from .98 to
        // .36 while the reach grows from .1 to .36 of the height, before the random factor; the
        // sides alternate with i.
        for (var i = Branches - 1; i >= 0; i--)
        {
            var share = .36f + .62f * i / (Branches - 1);
            var reach = height * (.36f - .26f * (share - .36f) / .62f) * brush.Between(.65f, 1.15f);
            Branch(brush, Curve.Along(trunk, share), (i % 2 == 0 ? 1 : -1) * reach, height, haze, mist);
        }

        Pad(brush, way[^1] + (0, -height * .015f), height * .085f, height, haze, mist);
    }

    /// <summary>A branch that first sinks and then lifts, with pads of needles on its way, the farthest first.</summary>
    private static void Branch(Brush brush, Spot from, float reach, float height, float haze, SKColor mist)
    {
        var tip = from + (reach, -height * brush.Between(-.02f, .06f));
        Spot[] way = [from, from.Towards(tip, .4f) + (0, height * brush.Between(.01f, .03f)), from.Towards(tip, .75f) + (0, height * .012f), tip];
        brush.Line(way, height * .02f, Palette.Bark.Darker(.3f).Mix(mist, haze), Pressure.Nail, .4f);
        var line = Curve.Open(way);
        // A reach of .3 of the height gives 3 pads. The minimum of 2 also keeps pads - 1, the
        // divisor below, from being zero.
        var pads = Math.Max(2, (int)(MathF.Abs(reach) / height * 13));
        for (var i = 0; i < pads; i++)
        {
            // Pads begin at .42 of the branch, which leaves its root bare, and go on to the tip.
            var share = .42f + .58f * i / (pads - 1);
            var at = Curve.Along(line, share) + (0, -height * brush.Between(.005f, .035f));
            Pad(brush, at, height * brush.Between(.045f, .075f), height, haze, mist);
        }
    }

    /// <summary>A trunk with a lit and a dark side and bark that breaks into scales.</summary>
    public static void Trunk(Brush brush, ReadOnlySpan<Spot> way, float halfWidth, float haze, SKColor mist, SKColor? bark = null)
    {
        var colour = (bark ?? Palette.Of("#7A6352")).Mix(mist, haze);
        var ink = Palette.Ink.Mix(mist, haze);
        // The half width shrinks along the way: 1.75 times at the foot, about 1.09 at share .2 and
        // .3 at the top. The exponential part is the flare of the foot and dies out quickly.
        var trunk = Shape.Along(way, share => halfWidth * (1.25f - .95f * share + .5f * MathF.Exp(-share * 14)), 3);
        brush.Fill(trunk, colour);
        using (brush.Inside(trunk))
        {
            var line = Curve.Open(way);
            var shaded = new Spot[way.Length];
            for (var i = 0; i < way.Length; i++)
                shaded[i] = way[i] + (halfWidth * .55f, 0);
            brush.Dry(shaded, halfWidth * 1.3f, ink.Thin(.75f), .1f, .6f, bristle: 1.3f);
            // Long, thin trunks get more scales, about 130 for a GreatPine. halfWidth is the
            // divisor, so it must be above zero.
            var scales = (int)(line.Length / halfWidth * 5);
            for (var i = 0; i < scales; i++)
            {
                var at = Curve.Along(line, brush.Chance()) + (brush.Sway(halfWidth), 0);
                var size = halfWidth * brush.Between(.2f, .45f);
                brush.Line([at + (-size * .6f, -size), at + (-size * .2f, size * .5f), at + (size * .7f, size * .3f)], 1.5f, ink.Thin(.6f), Pressure.Nail);
            }
        }

        brush.Contour(trunk, 2.6f, ink.Thin(.9f));
        // Both colours are already mixed with the mist, so Roots needs no haze. It comes last to
        // cover the end of the trunk.
        Roots(brush, way[0], halfWidth, colour, ink);
    }

    /// <summary>Roots that grip the ground, and grass that hides where the trunk ends.</summary>
    private static void Roots(Brush brush, Spot foot, float halfWidth, SKColor bark, SKColor ink)
    {
        brush.Wash(Shape.Oval(foot + (halfWidth, halfWidth * .4f), halfWidth * 12, halfWidth * 2.4f), Palette.Ink.Thin(.3f), halfWidth * .5f, .3f, 0);
        foreach (var (reach, fall) in new[] { (-3.2f, .2f), (-1.9f, .75f), (.3f, .9f), (2.1f, .7f), (3.3f, .1f) })
        {
            var tip = foot + (halfWidth * reach, halfWidth * fall);
            brush.Band(
                [foot + (halfWidth * reach * .25f, -halfWidth * 1.1f), foot.Towards(tip, .5f) + (0, -halfWidth * .25f), tip],
                halfWidth * .95f, bark.Darker(.2f), 1.3f, Pressure.Nail, .4f);
        }

        for (var i = 0; i < 26; i++)
        {
            var at = foot + (brush.Sway(halfWidth * 4), halfWidth * brush.Between(.2f, 1.1f));
            brush.Line(
                [at, at + (brush.Sway(2), -halfWidth * .5f), at + (brush.Sway(halfWidth * .5f), -halfWidth * brush.Between(.7f, 1.3f))],
                MathF.Max(1, halfWidth * .11f), Palette.Of("#4E6A4C").Mix(ink, .2f).Thin(.75f), Pressure.Nail, .3f);
        }
    }

    private static void Pad(Brush brush, Spot middle, float halfWidth, float height, float haze, SKColor mist)
    {
        var size = height * .036f;
        brush.Wash(Shape.Oval(middle + (0, -size * .25f), halfWidth * 2.1f, size * 1.9f), Palette.Of("#3E6457").Mix(mist, haze).Thin(.75f), size * .22f, .35f, 0);
        // Fans are sized by the tree and not by the pad, so a wider pad gets more of them: 7 at a
        // half width of .085 of the height, the minimum of 4 at .045.
        var fans = Math.Max(4, (int)(halfWidth * 2 / size * 1.5f));
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < fans; i++)
            {
                // Row 1 is shifted by half a fan to fill the gaps of row 0: with four fans the
                // rows run from -.875 to .625 and from -.625 to .875. Row 0 is arched, lighter and
                // painted first, so it seems to lie behind.
                var across = (i + .5f * row + .25f) / fans * 2 - 1;
                var rise = MathF.Sqrt(MathF.Max(0, 1 - across * across)) * size * .55f;
                var at = middle + (across * halfWidth, (row == 0 ? -rise : size * .12f) + brush.Sway(size * .12f));
                Fan(brush, at, size * brush.Between(.8f, 1.1f), row == 0 ? .25f : 0, haze, mist);
            }
        }
    }

    /// <summary>Needles that spread from one spot, like the ribs of a fan.</summary>
    private static void Fan(Brush brush, Spot at, float size, float light, float haze, SKColor mist)
    {
        const int Needles = 17;
        var dark = Palette.Of("#1D332C").Mix(Palette.Of("#4F7F6B"), light).Mix(mist, haze);
        var pale = Palette.Of("#9DBFA4").Mix(mist, haze);
        for (var i = 0; i < Needles; i++)
        {
            // From 1.04 to 1.96 times pi, the upper half of the circle because y runs downwards;
            // needle 8 stands upright before the sway.
            var angle = MathF.PI * (1.04f + .92f * i / (Needles - 1)) + brush.Sway(.07f);
            var length = size * brush.Between(.75f, 1.05f);
            var tip = at + (MathF.Cos(angle) * length * 1.15f, MathF.Sin(angle) * length * .85f);
            brush.Line([at, at.Towards(tip, .5f), tip], MathF.Max(.9f, size * .085f), (i % 6 == 2 ? pale : dark).Thin(.82f), Pressure.Nail, .2f);
        }
    }
}
