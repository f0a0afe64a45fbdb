using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The hand that draws beasts: one dark coat within a live line, rough hair along the back, one light across the body.</summary>
internal sealed class Pelt(Brush brush, SKColor coat)
{
    public Brush Brush => brush;

    public SKColor Coat => coat;

    /// <summary>A leg, a tail, a trunk: a band through some joints, with its half-width at each and round ends.</summary>
    public static Shape Limb(ReadOnlySpan<Spot> joints, params float[] widths)
    {
        const float Round = .07f;
        return Shape.Along(joints, share =>
        {
            var at = share * (widths.Length - 1);
            var i = Math.Min((int)at, widths.Length - 2);
            var cut = 1 - Math.Min(1, Math.Min(share, 1 - share) / Round);
            return (widths[i] + ((widths[i + 1] - widths[i]) * (at - i))) * MathF.Sqrt(1 - (cut * cut * .94f));
        }).Mended();
    }

    /// <summary>A piece of the body that hides what lies behind it.</summary>
    public void Body(Shape shape, float shade = 0, float outline = 7.5f) => Body(shape, coat.Darker(shade), outline);

    public void Body(Shape shape, SKColor colour, float outline = 7.5f)
    {
        brush.Fill(shape, colour);
        brush.Wash(shape, colour, 1.4f, .3f, .45f);
        using (brush.Inside(shape))
        {
            // The belly lies in the dark.
            var box = shape.Bounds;
            brush.Wash(
                Shape.Oval((box.MidX, box.Bottom), box.Width * 1.2f, box.Height * .7f), Palette.Ink.Thin(.34f), box.Height * .12f, .4f, 0);
        }

        brush.Contour(shape, outline, Palette.Ink);
    }

    /// <summary>Both pairs of legs and the trunk in one outline.</summary>
    public void Whole(params ReadOnlySpan<Shape> parts)
    {
        var whole = parts[0];
        foreach (var part in parts[1..])
            whole = whole.Joined(part);

        Body(whole);
        Gleam(whole);
    }

    /// <summary>One broad, nearly dry stroke of the paper's colour: wet hair in poor light.</summary>
    public void Gleam(Shape shape)
    {
        var box = shape.Bounds;
        using var inside = brush.Inside(shape);
        brush.Dry(
            [(box.Left, box.Top + (box.Height * .34f)), (box.MidX, box.Top + (box.Height * .2f)), (box.Right, box.Top + (box.Height * .36f))],
            box.Height * .3f, coat.Mix(Palette.MapPaper, .5f).Thin(.6f), .5f, .95f, bristle: 3);
    }

    /// <summary>Rough hair that stands up along a line.</summary>
    public void Hair(ReadOnlySpan<Spot> along, Spot way, int count, float width = 9)
    {
        var line = Curve.Open(along);
        for (var i = 0; i < count; i++)
        {
            var root = Curve.Along(line, (i + brush.Chance()) / count);
            var tip = root + (way * brush.Between(.6f, 1.2f)) + (brush.Sway(5), brush.Sway(4));
            brush.Line([root - (way * .35f), root.Towards(tip, .5f), tip], width, brush.Chance() < .3f ? coat.Darker(.3f) : Palette.Ink, Pressure.Nail, .3f);
        }
    }

    public void Fold(float width, params ReadOnlySpan<Spot> through) => brush.Line(through, width, Palette.Ink.Thin(.9f), Pressure.Nail, .4f);

    public void Eye(Spot at, float size = 7, string colour = "#F2C75C")
    {
        brush.Dot(at, size * 1.5f, size * 1.2f, Palette.Ink);
        brush.Dot(at, size, size * .8f, Palette.Of(colour));
        brush.Dot(at + (size * .25f, 0), size * .32f, size * .7f, Palette.Ink);
    }

    public void Ear(params ReadOnlySpan<Spot> corners) => Body(Shape.Soft(corners), .25f, 6);

    /// <summary>A dark paw with its toes.</summary>
    public void Paw(Spot at, float size = 20)
    {
        brush.Wash(Shape.Soft(at + (-size * .8f, -size * .5f), at + (size * .4f, -size * .7f), at + (size * 1.3f, 0), at + (size * 1.1f, size * .5f), at + (-size * .8f, size * .5f)), Palette.Of("#231F1D"), 1, .1f, 0);
    }
}
