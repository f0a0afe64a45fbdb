using Mistvale.Core;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The hand that draws one picture. Its unsteadiness comes from the seed alone, so the same seed draws the same picture.</summary>
internal sealed partial class Brush(SKCanvas canvas, int seed, Lamps lamps = Lamps.Lit)
{
    private readonly RandomSource dice = RandomSource.From(seed);

    /// <summary>A share from 0 to 1.</summary>
    public float Chance() => dice.NextFloat();

    /// <summary>Somewhere between minus and plus the reach.</summary>
    public float Sway(float reach) => (dice.NextFloat() * 2 - 1) * reach;

    public float Between(float low, float high) => low + dice.NextFloat() * (high - low);

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[dice.Next(choices.Length)];

    public int NextSeed() => dice.Next(1, 1_000_000);

    public void Fill(Shape shape, SKColor colour)
    {
        using var path = shape.ToPath();
        using var paint = new SKPaint { IsAntialias = true, Color = Seen(colour) };
        canvas.DrawPath(path, paint);
    }

    /// <summary>A mechanical edge, for things too small for a live line.</summary>
    public void Edge(Shape shape, float width, SKColor colour, float blur = 0)
    {
        using var path = shape.ToPath();
        using var soft = Blur(blur);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Seen(colour),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            MaskFilter = soft,
        };
        canvas.DrawPath(path, paint);
    }

    public void Dot(Spot centre, float radius, SKColor colour) => Dot(centre, radius, radius, colour);

    public void Dot(Spot centre, float halfWidth, float halfHeight, SKColor colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Seen(colour) };
        canvas.DrawOval(centre, new SKSize(halfWidth, halfHeight), paint);
    }

    /// <summary>Light or shadow without any grain.</summary>
    public void Glow(Shape shape, SKColor colour, float blur) => Soft(shape, Seen(colour), blur);

    /// <summary>A soft shadow that falls a little below its shape.</summary>
    public void Shadow(Shape shape, float fall, float blur, float opacity)
    {
        using (Moved(0, fall))
            Glow(shape, Palette.Umber.Thin(opacity), blur);
    }

    /// <summary>Wipes a shape out of the layer.</summary>
    public void Wipe(Shape shape)
    {
        using var path = shape.ToPath();
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Clear };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Whatever is drawn until the result is disposed of stays within the shape.</summary>
    public Held Inside(Shape shape)
    {
        using var path = shape.ToPath();
        return Inside(path);
    }

    public Held Inside(SKPath path)
    {
        var held = new Held(canvas);
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        return held;
    }

    public Held Moved(float x, float y, float scale = 1, float degrees = 0)
    {
        var held = new Held(canvas);
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scale);
        return held;
    }

    /// <summary>From the spot on all heights are smaller, as on things that lie on the ground.</summary>
    public Held Flattened(Spot middle, float share)
    {
        var held = new Held(canvas);
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(1, share);
        return held;
    }

    public Held Mirrored(float axis)
    {
        var held = new Held(canvas);
        canvas.Translate(axis * 2, 0);
        canvas.Scale(-1, 1);
        return held;
    }

    /// <summary>What is drawn until the result is disposed of is laid down as one sheet.</summary>
    public Held Layer(float opacity = 1)
    {
        var held = new Held(canvas);
        using var paint = new SKPaint { Color = Palette.White.Thin(opacity) };
        canvas.SaveLayer(paint);
        return held;
    }

    /// <summary>What is drawn until the result is disposed of stays where the layer below has ink already.</summary>
    public Held OnInk()
    {
        var held = new Held(canvas);
        using var paint = new SKPaint { BlendMode = SKBlendMode.SrcATop };
        canvas.SaveLayer(paint);
        return held;
    }

    /// <summary>Lets what the layer holds fade from one spot to another.</summary>
    public void FadeLayer(Spot from, Spot to, float start = 1, float end = 0)
    {
        using var shader = SKShader.CreateLinearGradient(
            from, to, [Palette.White.Thin(start), Palette.White.Thin(end)], SKShaderTileMode.Clamp);
        MaskLayer(shader);
    }

    /// <summary>Keeps as much of the layer as the shader is opaque.</summary>
    public void MaskLayer(SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        canvas.DrawPaint(paint);
    }

    private void Soft(Shape shape, SKColor colour, float blur)
    {
        using var path = shape.ToPath();
        using var soft = Blur(blur);
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = soft };
        canvas.DrawPath(path, paint);
    }

    private static SKMaskFilter? Blur(float radius) =>
        radius > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius) : null;

    /// <summary>The canvas as it was before; disposing of it goes back there.</summary>
    internal readonly struct Held(SKCanvas canvas) : IDisposable
    {
        private readonly int depth = canvas.Save();

        public void Dispose() => canvas.RestoreToCount(depth);
    }
}
