/*
 * Turns a few spots into a dense run of points that strokes and outlines can follow. Each span
 * between two neighbouring spots is cut into pieces by its length and bent by the spots on either
 * side. Closed lines wrap round for those neighbours, while open ones invent them past the ends.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Smooth lines through a few points (Catmull-Rom).</summary>
internal static class Curve
{
    public static SKPoint[] Open(ReadOnlySpan<Spot> through, float step = 2) => Follow(through, step, closed: false);

    public static SKPoint[] Closed(ReadOnlySpan<Spot> through, float step = 2.5f) => Follow(through, step, closed: true);

    /// <summary>The direction in which a line runs at one of its points.</summary>
    public static Spot Direction(SKPoint[] line, int at)
    {
        Spot before = line[Math.Max(0, at - 1)];
        Spot after = line[Math.Min(line.Length - 1, at + 1)];
        return (after - before).Unit;
    }

    /// <summary>The point at a share of a line's points.</summary>
    public static Spot Along(SKPoint[] line, float share) =>
        line[Math.Clamp((int)(share * (line.Length - 1)), 0, line.Length - 1)];

    private static SKPoint[] Follow(ReadOnlySpan<Spot> through, float step, bool closed)
    {
        var count = through.Length;
        var line = new List<SKPoint>();
        for (var i = 0; i < (closed ? count : count - 1); i++)
        {
            var a = Knot(through, i - 1, closed);
            var b = Knot(through, i, closed);
            var c = Knot(through, i + 1, closed);
            var d = Knot(through, i + 2, closed);
            // A span of 10 at step 2 gives 5 pieces. The minimum of 2 means even two close spots
            // yield three points on an open line.
            var pieces = Math.Max(2, (int)((c - b).Length / step));
            for (var piece = 0; piece < pieces; piece++)
            {
                var t = piece / (float)pieces;
                // At t = 0 this is exactly b and at t = 1 exactly c, so the curve passes through
                // the given spots.
                line.Add((b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * .5f);
            }
        }

        // Spans stop short of their end, which the next one supplies; only an open line lacks its
        // last point.
        if (!closed)
            line.Add(through[^1]);
        return [.. line];
    }

    private static Spot Knot(ReadOnlySpan<Spot> through, int i, bool closed)
    {
        var count = through.Length;
        if (closed)
            return through[(i % count + count) % count];
        // Mirrors the second spot through the first: 0 and 10 give -10.
        if (i < 0)
            return through[0] * 2 - through[1];
        return i >= count ? through[^1] * 2 - through[^2] : through[i];
    }
}
