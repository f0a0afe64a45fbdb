using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Mist that goes on without a seam when it is laid side by side, to be moved by the game. It is soft, so half a pixel a unit is plenty.</summary>
internal static class Drift
{
    private const float Width = 1720;

    public static Picture Of(string name, float height, int wisps, float opacity) => new($"{name}.png", Width, height, brush =>
    {
        using var layer = brush.Layer();
        for (var i = 0; i < wisps; i++)
        {
            var tall = MathF.Min(height * .42f, 100) * brush.Between(.5f, 1);
            var middle = new Spot(brush.Between(0, Width), brush.Between(tall, height - tall));
            var wide = brush.Between(380, 820);
            for (var turn = -1; turn < 2; turn++)
                brush.Glow(Shape.Oval(middle + (turn * Width, 0), wide, tall), Palette.Mist.Thin(opacity * .6f), tall * .4f);
        }

        using var clouds = Noise.Clouds(.006f, brush.NextSeed(), .25f, 1, 3, .012f, new SKSizeI((int)Width, (int)height));
        brush.MaskLayer(clouds);
    })
    { Scale = .5f, RunsOn = true };
}
