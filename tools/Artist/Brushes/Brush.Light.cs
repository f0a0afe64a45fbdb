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
        using var shader = SKShader.CreateRadialGradient(
            lamp, reach, [colour, colour.Thin(colour.Alpha / 255f * .35f), colour.Thin(0)], [0, .35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Screen };
        canvas.DrawCircle(lamp, reach, paint);
    }

    private void Blend(SKRect area, Spot from, Spot to, SKBlendMode mode, SKColor[] colours)
    {
        using var shader = SKShader.CreateLinearGradient(from, to, colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = mode };
        canvas.DrawRect(area, paint);
    }
}
