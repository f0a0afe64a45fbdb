using SkiaSharp;

namespace Mistvale.Artist;

internal sealed partial class Brush
{
    /// <summary>Thin ink in a shape: a soft edge, a darker rim where it dried, and clouds of pigment.</summary>
    /// <param name="shape">Where it flows.</param>
    /// <param name="colour">Its pigment.</param>
    /// <param name="soft">How far the edge runs out.</param>
    /// <param name="grain">How uneven the pigment settles, from 0 to 1.</param>
    /// <param name="rim">How dark the edge dried.</param>
    /// <param name="clouds">Frequency of the unevenness: .02 for small things, .006 to .012 for land.</param>
    /// <param name="fade">Where the brush ran out of water.</param>
    public void Wash(Shape shape, SKColor colour, float soft = 3, float grain = .35f, float rim = .25f, float clouds = .02f, Fade? fade = null)
    {
        using var path = shape.ToPath();
        Wash(path, colour, soft, grain, rim, clouds, fade);
    }

    public void Wash(SKPath path, SKColor colour, float soft = 3, float grain = .35f, float rim = .25f, float clouds = .02f, Fade? fade = null)
    {
        var box = path.Bounds;
        box.Inflate(soft * 3 + 4, soft * 3 + 4);
        using var held = new Held(canvas);
        canvas.ClipRect(box);
        canvas.SaveLayer(box, null);

        using (var edge = Blur(soft))
        using (var paint = new SKPaint { IsAntialias = true, Color = Seen(colour), MaskFilter = edge })
            canvas.DrawPath(path, paint);
        if (rim > 0)
            DarkRim(path, colour, soft, rim);
        if (grain > 0)
        {
            using var pigment = Noise.Clouds(clouds, NextSeed(), 1 - grain, 1, layers: 4);
            MaskLayer(pigment);
        }

        if (fade is { } f)
            FadeLayer(f.From, f.To, f.Start, f.End);
    }

    /// <summary>Four flat soft ovals. Mist joins what does not fit: lay it across the foot of every range.</summary>
    public void Mist(Spot centre, float width, float height, float opacity, SKColor? colour = null)
    {
        for (var i = 0; i < 4; i++)
        {
            var oval = Shape.Oval(
                centre + (Sway(width * .25f), Sway(height * .35f)),
                width * Between(.5f, 1),
                height * Between(.35f, .75f));
            Wash(oval, (colour ?? Palette.Mist).Thin(opacity), oval.Bounds.Height * .36f, .55f, 0, .006f);
        }
    }

    private void DarkRim(SKPath path, SKColor colour, float soft, float strength)
    {
        using var inside = Inside(path);
        using var blur = Blur(MathF.Max(.8f, soft * .5f));
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = MathF.Max(2, soft * 1.6f),
            Color = Seen(colour.Darker(.35f).Thin(strength * colour.Alpha / 255f)),
            MaskFilter = blur,
        };
        canvas.DrawPath(path, paint);
    }
}
