using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What goes around a face or under a fighter.</summary>
internal static class Frames
{
    public static Shape PortraitEdge(float wider) => Shape.Torn(new SKRect(6 - wider, 6 - wider, 66 + wider, 66 + wider), 1, 7, 4);

    /// <summary>One turn of the brush that nearly closes.</summary>
    public static void Ring(Brush brush, float width)
    {
        const int Steps = 22;
        var turn = new Spot[Steps + 1];
        for (var i = 0; i <= Steps; i++)
        {
            var angle = 2.5f + i * 6.05f / Steps;
            turn[i] = (104 + MathF.Cos(angle) * 92, 44 + MathF.Sin(angle) * 33);
        }

        brush.Dry(turn, width, Palette.White, 0, .62f, bristle: 1.2f);
    }
}
