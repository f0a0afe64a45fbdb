/*
 * Draws the parts of bars, sliders, scroll bars, text boxes, toggles and badges. Each method
 * paints one part from back to front in fixed coordinates, and Kit.Works pairs it with a canvas of
 * the size those coordinates expect.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Small parts that the hand moves or the eye reads.</summary>
internal static class Controls
{
    private static readonly SKColor Blank = Palette.Of("#FCF7EA");

    public static void BarFrame(Brush brush)
    {
        var groove = Shape.Torn(new SKRect(2, 2, 38, 12), .3f, 2, 1.6f);
        brush.Fill(groove, Palette.Of("#4A3B2A").Thin(.32f));
        brush.Edge(groove, 1.4f, Palette.Ink);
    }

    public static void BarFill(Brush brush)
    {
        // The fill covers the canvas of 160 by 8 from edge to edge and the bristles run on to 164,
        // so no end of a stroke shows within the bar.
        brush.Fill(Shape.Torn(new SKRect(0, 0, 160, 8), 0, 2, 1), Palette.White);
        brush.Dry([(0, 4), (80, 4), (164, 4)], 10, Palette.Ink.Thin(.26f), .4f, .6f, bristle: 1);
    }

    public static void SliderKnob(Brush brush)
    {
        // Each smaller dot covers the middle of the last, leaving an ink rim of 2.6 and a cream
        // ring of 4.7 around the red.
        brush.Dot((13, 13), 11.3f, Palette.Ink);
        brush.Dot((13, 13), 8.7f, Palette.Cream);
        brush.Dot((13, 13), 4, Palette.Red);
    }

    public static void ScrollThumb(Brush brush)
    {
        brush.Dry([(7, 2), (7.5f, 50), (7, 98)], 10, Palette.Ink, 0, .35f, bristle: 1.1f);
        // Solid from 4 to 94, so that the dry stroke beneath frays only at the border.
        brush.Fill(Shape.Torn(new SKRect(4, 4, 10, 94), .5f, 3, 2), Palette.Ink);
    }

    public static void TextBox(Brush brush)
    {
        var slip = Shape.Torn(new SKRect(6, 6, 74, 46), 1, 7, 4);
        brush.Fill(slip, Blank);
        using (brush.Inside(slip))
            brush.Edge(slip, 6, Palette.Of("#A5793F").Thin(.4f), blur: 3);
        brush.Line([(9, 46), (40, 46.4f), (71, 46)], 2.2f, Palette.Ink, Pressure.Even, .4f);
        brush.Edge(slip, 1.1f, Palette.SoftInk.Thin(.7f));
    }

    public static void Toggle(Brush brush, bool ticked)
    {
        var box = Shape.Torn(new SKRect(5, 5, 27, 27), 1, 7, 3);
        brush.Fill(box, Blank);
        brush.Edge(box, 2, Palette.Ink);
        if (!ticked)
            return;

        // Not clipped to the box: the long stroke ends at (29, 4), just past the corner at (27,
        // 5). The two strokes overlap near (15, 23) to close the joint.
        brush.Line([(9, 16), (14, 22), (16, 24)], 5, Palette.Red, Pressure.Nail, .3f);
        brush.Line([(14, 23), (20, 14), (29, 4)], 5, Palette.Red, Pressure.Nail, .3f);
    }

    public static void Badge(Brush brush)
    {
        brush.Dot((12, 12), 10.8f, Palette.Cream);
        brush.Dot((12, 12), 9.2f, Palette.Red);
    }
}
