using SkiaSharp;

namespace Mistvale.Artist;

internal sealed partial class Brush
{
    /// <summary>A wet line: its width follows the pressure of the hand and a slow unevenness.</summary>
    public void Line(ReadOnlySpan<Spot> through, float width, SKColor colour, Pressure pressure = Pressure.Taper, float roughness = .25f) =>
        WetLine(through, width, colour, pressure, roughness, NextSeed());

    /// <summary>A band of colour between two lines of ink: collars, straps, poles.</summary>
    public void Band(ReadOnlySpan<Spot> through, float width, SKColor colour, float edge = 2.5f, Pressure pressure = Pressure.Even, float roughness = .12f)
    {
        var seed = NextSeed();
        WetLine(through, width + edge * 2, Palette.Ink, pressure, roughness, seed);
        WetLine(through, width, colour, pressure, roughness, seed);
    }

    /// <summary>A closed outline drawn in two strokes that meet, as a hand does it.</summary>
    public void Contour(Shape shape, float width, SKColor colour, float roughness = .5f)
    {
        using var path = shape.ToPath();
        using var measure = new SKPathMeasure(path, forceClosed: true);
        var pieces = Math.Max(8, (int)(measure.Length / 26));
        var around = new Spot[pieces + 1];
        for (var i = 0; i <= pieces; i++)
        {
            measure.GetPosition(measure.Length * i / pieces, out var point);
            around[i] = point;
        }

        var half = around.Length / 2;
        Line(around.AsSpan(0, half + 1), width, colour, Pressure.Swell, roughness);
        Line(around.AsSpan(half), width, colour, Pressure.Swell, roughness);
    }

    /// <summary>A nearly dry brush: single bristles side by side, each of which lifts where the ink runs out.</summary>
    /// <param name="through">The way of the brush.</param>
    /// <param name="width">How broad it is.</param>
    /// <param name="colour">Its ink.</param>
    /// <param name="start">How dry it sets in, from 0 to 1.</param>
    /// <param name="end">How dry it leaves the paper.</param>
    /// <param name="pressure">The width along the way.</param>
    /// <param name="bristle">Thickness of one bristle.</param>
    public void Dry(
        ReadOnlySpan<Spot> through,
        float width,
        SKColor colour,
        float start = .1f,
        float end = .7f,
        Pressure pressure = Pressure.Even,
        float bristle = 1.5f)
    {
        var line = Curve.Open(through, 2.5f);
        if (line.Length < 3)
            return;

        var seed = NextSeed();
        var aside = new Spot[line.Length];
        for (var i = 0; i < line.Length; i++)
        {
            var share = i / (line.Length - 1f);
            aside[i] = Curve.Direction(line, i).Turned * (width * WidthAt(pressure, share) * (1 + .12f * (Noise.Smooth(i * .02f, seed + 8) - .5f)));
        }

        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Seen(colour),
            Style = SKPaintStyle.Stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        var bristles = Math.Max(3, (int)(width / bristle * 1.25f));
        for (var b = 0; b < bristles; b++)
        {
            var offset = (b + .5f) / bristles - .5f + (Noise.At(b, seed) - .5f) * .6f / bristles;
            var first = (int)(Noise.At(b, seed + 5) * line.Length * .05f);
            var last = line.Length - (int)(Noise.At(b, seed + 6) * Noise.At(b, seed + 9) * line.Length * .3f);
            paint.StrokeWidth = bristle * (.8f + .9f * Noise.At(b, seed + 7));
            using var marks = new SKPathBuilder();
            var touching = false;
            for (var i = first; i < last; i++)
            {
                var dryness = start + (end - start) * i / (line.Length - 1f) + offset * offset * .48f;
                // Half of the unevenness is the bristle's own, half is shared with its neighbours; without that half it looks like hatching.
                var ink = .55f * Noise.Smooth(i * .05f, seed + b * 13 + 3) + .45f * Noise.Smooth(i * .021f + b * .33f, seed + 77);
                if (ink < dryness * .85f)
                {
                    touching = false;
                    continue;
                }

                var point = (Spot)line[i] + aside[i] * offset;
                if (touching)
                    marks.LineTo(point);
                else
                    marks.MoveTo(point);
                touching = true;
            }

            using var path = marks.Detach();
            canvas.DrawPath(path, paint);
        }
    }

    private void WetLine(ReadOnlySpan<Spot> through, float width, SKColor colour, Pressure pressure, float roughness, int seed)
    {
        var line = Curve.Open(through, MathF.Max(1, width * .25f));
        if (line.Length < 3)
            return;

        var outline = new SKPoint[line.Length * 2];
        for (var i = 0; i < line.Length; i++)
        {
            var upright = Curve.Direction(line, i).Turned;
            var half = width * .5f * WidthAt(pressure, i / (line.Length - 1f)) * (1 + roughness * (Noise.Smooth(i * .09f, seed) * 2 - 1));
            var fray = roughness * width * .12f;
            outline[i] = (Spot)line[i] + upright * (half + fray * (Noise.Smooth(i * .6f, seed + 1) - .5f));
            outline[^(i + 1)] = (Spot)line[i] - upright * (half + fray * (Noise.Smooth(i * .6f, seed + 2) - .5f));
        }

        Fill(new Shape(outline), colour);
    }

    private static float WidthAt(Pressure pressure, float share) => pressure switch
    {
        Pressure.Nail => MathF.Min(1, share * 14 + .45f) * (MathF.Pow(1 - share, .75f) * .92f + .08f),
        Pressure.Taper => MathF.Pow(MathF.Sin(MathF.PI * Math.Clamp(share, .001f, .999f)), .6f),
        Pressure.Swell => (.35f + .65f * MathF.Sin(MathF.PI * share)) * BluntEnds(share, 8, .15f),
        Pressure.Even => BluntEnds(share, 12, .35f),
        _ => MathF.Pow(share, .8f) * .9f + .1f,
    };

    private static float BluntEnds(float share, float steepness, float least) =>
        MathF.Min(1, MathF.Min(share, 1 - share) * steepness + least);
}
