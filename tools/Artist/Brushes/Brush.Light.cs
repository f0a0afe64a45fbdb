using SkiaSharp;

namespace Mistvale.Artist;

internal sealed partial class Brush
{
    /// <summary>A smooth change of colour from top to bottom.</summary>
    public void Sky(SKRect area, params SKColor[] colours) => Blend(area, (0, area.Top), (0, area.Bottom), SKBlendMode.SrcOver, colours);

    /// <summary>Deepens what is there already, as the hour does.</summary>
    public void Dim(SKRect area, Spot from, Spot to, params SKColor[] colours) => Blend(area, from, to, SKBlendMode.Multiply, colours);

    /// <summary>Light that falls on everything around a lamp.</summary>
    public void Lamplight(Spot lamp, float reach, SKColor colour)
    {
        if (lamps != Lamps.Out)
            Radiate(lamp, reach, colour);
    }

    /// <summary>The same around the sun, or where it comes through.</summary>
    public void Sunlight(Spot sun, float reach, SKColor colour)
    {
        if (lamps != Lamps.Alone)
            Radiate(sun, reach, colour);
    }

    /// <summary>Paper, glass or a flame with light in it.</summary>
    public void Shine(Shape shape, SKColor colour, float blur = 0)
    {
        if (lamps != Lamps.Out)
            Soft(shape, colour, blur);
    }

    private SKColor Seen(SKColor colour) => lamps == Lamps.Alone ? SKColors.Black.WithAlpha(colour.Alpha) : colour;

    private void Radiate(Spot lamp, float reach, SKColor colour)
    {
        using var shader = SKShader.CreateRadialGradient(
            lamp, reach, [colour, colour.Thin(colour.Alpha / 255f * .35f), colour.Thin(0)], [0, .35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Screen };
        canvas.DrawCircle(lamp, reach, paint);
    }

    private void Blend(SKRect area, Spot from, Spot to, SKBlendMode mode, SKColor[] colours)
    {
        if (lamps == Lamps.Alone)
            return;

        using var shader = SKShader.CreateLinearGradient(from, to, colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = mode };
        canvas.DrawRect(area, paint);
    }
}
