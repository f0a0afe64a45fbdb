/*
 * Lays down an aged paper ground, or a repeating tile of grain to go over flat sheets. Both build
 * up noise shaders tinted by colour and then scatter short curved fibres on top. Each stain and
 * fibre draws from the brush's one random sequence, so adding, removing or reordering a step
 * changes everything drawn after it.
 */
using SkiaSharp;

namespace Mistvale.Artist;

internal sealed partial class Brush
{
    private static readonly SKColor BrownCloud = Palette.Of("#B98F55");
    private static readonly SKColor LightCloud = Palette.Of("#FFFBEF");
    private static readonly SKColor Grit = Palette.Of("#8A6A3E");

    /// <summary>Old paper with clouds, a fine grain and fibres.</summary>
    public void Paper(SKRect area, SKColor colour, float clouds = .5f, float fibres = 1)
    {
        using (var paint = new SKPaint { Color = Seen(colour) })
            canvas.DrawRect(area, paint);
        // Stays in force until the method ends, so fibres that start near the border are cut off
        // at the area.
        using var held = new Held(canvas);
        canvas.ClipRect(area);
        Stain(area, .004f, .005f, 4, BrownCloud, .35f * clouds);
        Stain(area, .006f, .004f, 3, LightCloud, .6f * clouds);
        Stain(area, .35f, .35f, 2, Grit, .1f);
        Stain(area, .03f, .6f, 2, Grit, .05f);
        // One fibre for each 5200 square units: an area of 1040 by 1000 gets 200 at the default.
        var count = (int)(area.Width * area.Height / 5200 * fibres);
        for (var i = 0; i < count; i++)
            Fibre((Between(area.Left, area.Right), Between(area.Top, area.Bottom)), Between(6, 28), Between(.07f, .17f));
    }

    /// <summary>A seamless square of grain and fibres without a ground, to lay over flat sheets. A stain would be seen to repeat.</summary>
    public void PaperTile(float size)
    {
        var tile = new SKSizeI((int)size, (int)size);
        using (var grain = Noise.Stains(.36f, .36f, 2, NextSeed(), Grit, .3f, -.115f, tile))
        using (var paint = new SKPaint { Shader = grain })
            canvas.DrawRect(0, 0, size, size, paint);
        for (var i = 0; i < 150; i++)
            Fibre((Between(12, size - 12), Between(12, size - 12)), Between(4, 13), .16f);
    }

    private void Stain(SKRect area, float across, float upright, int layers, SKColor colour, float opacity)
    {
        // Opacity becomes noise times 3 minus 1.35, scaled: noise below .45 leaves nothing, and .5
        // gives .15 of the opacity passed in.
        using var shader = Noise.Stains(across, upright, layers, NextSeed(), Seen(colour), opacity * 3, opacity * -1.35f);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }

    private void Fibre(Spot from, float length, float opacity)
    {
        var to = Spot.OnCircle(from, Chance() * MathF.Tau, length);
        var colour = (Chance() < .4f ? Palette.Of("#FFFDF4") : Palette.Of("#7A5A34")).Thin(opacity);
        Line([from, from.Towards(to, .5f) + (Sway(3), Sway(3)), to], .9f, colour, roughness: .2f);
    }
}
