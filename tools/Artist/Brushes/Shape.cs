/*
 * Turns points into closed polygons to be painted or handed to Skia. The factories sample curves,
 * ovals, torn edges or bands into one array, in which the last point joins the first without being
 * repeated. Mended and Joined go through ToPath, let Skia simplify or unite the path, and have
 * Around read one outline back into a new Shape. Bounds and ToPath start from Outline[0], so they
 * need at least one point.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>A closed outline.</summary>
internal sealed class Shape(SKPoint[] outline)
{
    public SKPoint[] Outline { get; } = outline;

    /// <summary>A soft shape through a few points.</summary>
    public static Shape Soft(params ReadOnlySpan<Spot> through) => new(Curve.Closed(through));

    /// <summary>Straight edges from corner to corner.</summary>
    public static Shape Sharp(params ReadOnlySpan<Spot> corners)
    {
        var outline = new SKPoint[corners.Length];
        for (var i = 0; i < corners.Length; i++)
            outline[i] = corners[i];
        return new Shape(outline);
    }

    public static Shape Oval(Spot centre, float width, float height)
    {
        // The point count grows with the size: 34 by 24 gives 58 / 3 = 19 points. Small ovals
        // still get 16, and large ones stop at 160.
        var outline = new SKPoint[Math.Clamp((int)(width + height) / 3, 16, 160)];
        for (var i = 0; i < outline.Length; i++)
        {
            var angle = i * MathF.Tau / outline.Length;
            outline[i] = new SKPoint(centre.X + MathF.Cos(angle) * width / 2, centre.Y + MathF.Sin(angle) * height / 2);
        }

        return new Shape(outline);
    }

    /// <summary>A rectangle as torn or cut by hand, with its corners taken off.</summary>
    public static Shape Torn(SKRect box, float unevenness, int seed, float corner = 0)
    {
        var outline = new List<SKPoint>();
        Tear((box.Left + corner, box.Top), (box.Right - corner, box.Top), 1);
        Tear((box.Right, box.Top + corner), (box.Right, box.Bottom - corner), 2);
        Tear((box.Right - corner, box.Bottom), (box.Left + corner, box.Bottom), 3);
        Tear((box.Left, box.Bottom - corner), (box.Left, box.Top + corner), 4);
        return new Shape([.. outline]);

        void Tear(Spot from, Spot to, int edge)
        {
            // With y growing downwards and the edges taken clockwise, Turned points into the box,
            // so -1 flips it outwards.
            var outwards = (to - from).Unit.Turned * -1;
            // A piece is at most about 5 long: a length of 100 gives 21 pieces. The loop leaves
            // out the end point; the next edge starts there when corner is 0, and otherwise the
            // line across to it cuts the corner.
            var pieces = (int)((to - from).Length / 5) + 1;
            for (var i = 0; i < pieces; i++)
                outline.Add(from.Towards(to, i / (float)pieces) + outwards * (Noise.Rugged(i * .35f, seed + edge, 3) * unevenness));
        }
    }

    /// <summary>A limb, a river, a tail: a band along a line, with its half-width given for each share of the way.</summary>
    public static Shape Along(ReadOnlySpan<Spot> through, Func<float, float> halfWidth, float step = 4)
    {
        var line = Curve.Open(through, step);
        var outline = new SKPoint[line.Length * 2];
        for (var i = 0; i < line.Length; i++)
        {
            var aside = Curve.Direction(line, i).Turned * halfWidth(i / (line.Length - 1f));
            outline[i] = (Spot)line[i] + aside;
            // Filled from the back, so that the outline runs out along one side and home along the
            // other: with 5 points on the line, 0 and 9 face each other, and 4 and 5 close the far
            // end.
            outline[^(i + 1)] = (Spot)line[i] - aside;
        }

        return new Shape(outline);
    }

    public SKRect Bounds
    {
        get
        {
            var box = new SKRect(Outline[0].X, Outline[0].Y, Outline[0].X, Outline[0].Y);
            foreach (var point in Outline)
            {
                box = new SKRect(
                    MathF.Min(box.Left, point.X),
                    MathF.Min(box.Top, point.Y),
                    MathF.Max(box.Right, point.X),
                    MathF.Max(box.Bottom, point.Y));
            }

            return box;
        }
    }

    /// <summary>The same outline without the loops that a sharp bend leaves.</summary>
    public Shape Mended()
    {
        using var path = ToPath();
        using var simple = path.Simplify();
        return simple is null ? this : Around(simple);
    }

    public Shape Joined(Shape other)
    {
        using var path = ToPath();
        using var more = other.ToPath();
        using var both = path.Op(more, SKPathOp.Union);
        return both is null ? this : Around(both);
    }

    /// <summary>The longest of a path's outlines.</summary>
    private static Shape Around(SKPath path)
    {
        var longest = new List<SKPoint>();
        var current = new List<SKPoint>();
        using var steps = path.CreateIterator(forceClose: false);
        var points = new SKPoint[4];
        SKPathVerb verb;
        while ((verb = steps.Next(points)) != SKPathVerb.Done)
        {
            if (verb == SKPathVerb.Move)
                current = [points[0]];
            if (verb == SKPathVerb.Line)
                current.Add(points[1]);
            // Length is counted in points, not distance, and a tie keeps the earlier outline. Both
            // names may hold the same list, so Move has to start a new one rather than clear it.
            if (current.Count > longest.Count)
                longest = current;
        }

        return new Shape([.. longest]);
    }

    /// <summary>
    /// The caller owns the path and disposes it, as Mended and Joined do.
    /// </summary>
    public SKPath ToPath()
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(Outline[0]);
        foreach (var point in Outline.AsSpan(1))
            builder.LineTo(point);
        builder.Close();
        return builder.Detach();
    }
}
