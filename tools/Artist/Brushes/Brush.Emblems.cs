using SkiaSharp;

namespace Mistvale.Artist;

internal sealed partial class Brush
{
    /// <summary>A seal: a rough square of colour, a thin rim, an emblem, all worn by use.</summary>
    public void Seal(string? emblem, Spot centre, float size, SKColor colour)
    {
        var box = SKRect.Create(centre.X - size / 2, centre.Y - size / 2, size, size);
        var stone = Shape.Torn(box, size * .022f, NextSeed(), size * .07f);
        using var layer = Layer();
        Fill(stone, colour);
        using (Moved(centre.X, centre.Y, .84f))
        using (Moved(-centre.X, -centre.Y))
            Edge(stone, size * .03f, Palette.Cream.Thin(.85f));
        if (emblem is not null)
            Emblem(emblem, centre, size * .66f, Palette.Cream);
        using var wear = Noise.Clouds(.9f / MathF.Max(1, size / 30), NextSeed(), .6f, 1.9f, layers: 2);
        MaskLayer(wear);
    }

    /// <summary>One of the icon shapes in one flat colour, its edge roughened.</summary>
    public void Emblem(string name, Spot centre, float size, SKColor colour)
    {
        using var path = EmblemPath(name, centre, size);
        using var paint = new SKPaint { IsAntialias = true, Color = Seen(colour) };
        canvas.DrawPath(path, paint);
    }

    /// <summary>An icon shape as a small drawing: pigment within a line of ink, shaded from the right.</summary>
    public void Drawn(string name, Spot centre, float size, SKColor colour, float outline = 3.4f)
    {
        using var path = EmblemPath(name, centre, size);
        using (var ink = new SKPaint { IsAntialias = true, Color = Palette.Ink, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = outline, StrokeJoin = SKStrokeJoin.Round })
            canvas.DrawPath(path, ink);
        Wash(path, colour, .2f, .25f, 0, .05f);
        var (x, y) = (centre.X, centre.Y);
        using (Inside(path))
            Wash(
                Shape.Soft((x + size * .05f, y - size / 2), (x + size * .65f, y - size / 2), (x + size * .65f, y + size * .65f), (x - size * .2f, y + size * .65f), (x + size * .16f, y + size * .16f)),
                Palette.Ink.Thin(.3f), size * .08f, .2f, 0);
    }

    /// <summary>The outline of an icon shape, roughened and put in its place.</summary>
    public SKPath EmblemPath(string name, Spot centre, float size, float roughness = 5, float piece = 26, bool mirrored = false)
    {
        using var rough = SKPathEffect.CreateDiscrete(piece, roughness, (uint)NextSeed());
        using var paint = new SKPaint { PathEffect = rough, Style = SKPaintStyle.Fill };
        using var worn = paint.GetFillPath(Emblems.Shape(name)) ?? new SKPath();
        var scale = size / Emblems.Size;
        var place = SKMatrix.CreateScale(mirrored ? -scale : scale, scale)
            .PostConcat(SKMatrix.CreateTranslation(centre.X + (mirrored ? size / 2 : -size / 2), centre.Y - size / 2));
        using var builder = new SKPathBuilder();
        builder.AddPath(worn, place);
        return builder.Detach();
    }
}
