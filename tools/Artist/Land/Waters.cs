/*
 * Paints rivers, shore lines and boats, and builds the outline of a stream without painting it.
 * River makes a shape along its curve, fills it through Water, adds ripples inside it and then
 * inks both sides through Bank. Water and Bank also work alone on a shape or a shore from
 * elsewhere, such as the one Stream returns.
 */
namespace Mistvale.Artist;

/// <summary>Rivers, lakes and what swims on them.</summary>
internal static class Waters
{
    /// <summary>A river that widens on its way, with broken banks and a few ripples.</summary>
    public static void River(this Brush brush, ReadOnlySpan<Spot> through, float source, float mouth)
    {
        var seed = brush.NextSeed();
        var line = Curve.Open(through, 4);
        // The seed is drawn once, outside the lambda, so the same share gives the same width
        // however often it is asked for.
        var shape = Shape.Along(through, share => (source + (mouth - source) * share) * (1 + .35f * Noise.Rugged(share * line.Length * .05f, seed)));
        brush.Water(shape);
        using (brush.Inside(shape))
        {
            // A ripple reads up to six points ahead, and stopping ten short of the end keeps that
            // in range. A line of 20 points or fewer gets none.
            for (var i = 10; i < line.Length - 10; i += 9)
            {
                var half = source + (mouth - source) * i / line.Length;
                // Narrow water stays bare: from 2 to 22 over 100 points, the width is 4 at point
                // 10 and is skipped, but 5.8 at point 19 is drawn.
                if (half < 5)
                    continue;

                var aside = Curve.Direction(line, i).Turned * brush.Sway(half * .65f);
                brush.Line(
                    [(Spot)line[i] + aside, (Spot)line[i + 3] + aside + (0, -1.5f), (Spot)line[i + 6] + aside],
                    1.5f, Palette.Azurite.Thin(.55f), roughness: .3f);
            }
        }

        // The split relies on the outline holding one bank first, with as many points as line, and
        // the other bank after it.
        brush.Bank(shape.Outline.AsSpan(0, line.Length));
        brush.Bank(shape.Outline.AsSpan(line.Length));
    }

    /// <summary>A river that comes towards us through a valley: each point lies lower than the last, and its half-width is measured across.</summary>
    public static Shape Stream(params ReadOnlySpan<(Spot Middle, float Half)> bends)
    {
        var left = new Spot[bends.Length];
        var right = new Spot[bends.Length];
        for (var i = 0; i < bends.Length; i++)
        {
            left[i] = bends[i].Middle + (-bends[i].Half, 0);
            // The right bank is filled from its end, so it runs back up while the left runs down.
            // Joined, they go once round the water instead of crossing over.
            right[^(i + 1)] = bends[i].Middle + (bends[i].Half, 0);
        }

        return new Shape([.. Curve.Open(left), .. Curve.Open(right)]);
    }

    public static void Water(this Brush brush, Shape shape)
    {
        // The pale coat goes first because the water colour over it is thinned and would let the
        // land show through.
        brush.Wash(shape, Palette.Of("#E9E7D6"), 1, 0, 0);
        brush.Wash(shape, Palette.Water.Thin(.62f), 1.6f, .45f, .55f, .012f);
    }

    /// <summary>A shore line that breaks off now and then.</summary>
    public static void Bank(this Brush brush, ReadOnlySpan<SkiaSharp.SKPoint> shore)
    {
        var at = 0;
        // A shore of six points or fewer draws nothing. Otherwise at least seven points remain
        // here, enough for a stroke through three of them.
        while (at < shore.Length - 6)
        {
            var length = Math.Min(shore.Length - at, 14 + (int)(brush.Chance() * 46));
            var stretch = new List<Spot>();
            for (var i = 0; i < length; i += 3)
                stretch.Add(shore[at + i]);
            if (stretch.Count > 2)
                brush.Line([.. stretch], 2.1f, Palette.Ink.Thin(.7f), roughness: .6f);
            // Stepping back three points joins the strokes: one of 14 points is drawn up to offset
            // 12, and the next starts at 11.
            at += Math.Max(4, length - 3);
        }
    }

    public static void Boat(this Brush brush, Spot at, float size)
    {
        brush.Fill(
            Shape.Soft(at + (-size, -size * .2f), at + (-size * .5f, size * .16f), at + (size * .5f, size * .16f), at + (size, -size * .22f), at + (0, -size * .02f)),
            Palette.Of("#4B3022"));
        var sail = Shape.Sharp(at + (-size * .05f, -size * .1f), at + (-size * .1f, -size * 1.5f), at + (size * .7f, -size * 1.2f), at + (size * .6f, -size * .3f));
        brush.Fill(sail, Palette.Of("#E9D9B6"));
        brush.Edge(sail, 1.3f, Palette.Ink);
        // The battens level out downwards: the first falls from 1.07 to .91 of the size across the
        // sail, while the third lies flat at .41.
        for (var i = 1; i < 4; i++)
            brush.Line(
                [at + (-size * .08f, -size * (1.4f - i * .33f)), at + (size * .3f, -size * (1.28f - i * .29f)), at + (size * .66f, -size * (1.16f - i * .25f))],
                1.1f, Palette.Ink.Thin(.7f), Pressure.Even, .2f);
    }
}
