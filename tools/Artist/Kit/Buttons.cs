/*
 * Draws the plain and the red button in their states, and the stroke behind a chosen tab. Works
 * gives each state its colour and sends it through Button to Draw, which lays shadow, wood, inner
 * light or shade and ink edges in that order. Disabled skips Draw and uses only the wood and the
 * edges. Kit takes in Works and calls ChosenTab itself.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Buttons in every state, as the plain kind and as the red one that a screen has once.</summary>
internal static class Buttons
{
    /// <summary>
    /// Leaves 8 on each side of the 112 by 56 canvas, room for the shadow and for a pressed button
    /// to sink.
    /// </summary>
    private static readonly SKRect Body = new(8, 8, 104, 48);

    public static IEnumerable<Work> Works =>
    [
        Button("button-normal", "#EBDBB8", Touch.None),
        Button("button-hover", "#F6E3B0", Touch.Hover),
        Button("button-pressed", "#CDB683", Touch.Pressed),
        Kit.Part("button-disabled", 112, 56, Disabled),
        Button("main-button-normal", "#A93226", Touch.None, main: true),
        Button("main-button-hover", "#C2432F", Touch.Hover, main: true),
        Button("main-button-pressed", "#86251C", Touch.Pressed, main: true),
    ];

    private enum Touch
    {
        None,
        Hover,
        Pressed,
    }

    /// <summary>The chosen tab is one stroke of black ink, dry at its end.</summary>
    public static void ChosenTab(Brush brush)
    {
        // The stroke runs to 120, but the solid fill over it ends at 110, so the dry bristles show
        // only towards the ends while the ground behind the words stays black.
        brush.Dry([(8, 23), (64, 21), (120, 23)], 29.5f, Palette.Ink, 0, .34f, bristle: 1.2f);
        brush.Fill(Shape.Torn(new SKRect(15, 9, 110, 35), 2, 2, 5), Palette.Ink);
    }

    private static Picture Button(string name, string colour, Touch touch, bool main = false) =>
        Kit.Part(name, 112, 56, brush => Draw(brush, Palette.Of(colour), touch, main));

    private static void Draw(Brush brush, SKColor colour, Touch touch, bool main)
    {
        // SKRect is a struct, so Offset moves this copy and Body stays put for the next button.
        var box = Body;
        if (touch == Touch.Pressed)
            box.Offset(0, 1.5f);
        var body = Shape.Torn(box, 1.1f, 3, 5);
        // A pressed button sinks by 1.5 and loses its shadow, so it seems to lie on the page.
        if (touch != Touch.Pressed)
            brush.Shadow(body, 2.5f, 2.2f, .35f);
        Wood(brush, body, box, colour, main ? Palette.Ink.Thin(.3f) : Palette.Of("#8A6A3E").Thin(.2f));
        using (brush.Inside(body))
        {
            if (touch == Touch.Hover)
                brush.Edge(body, 5, Palette.Of("#FFF3CC").Thin(.8f), blur: 3);
            if (touch == Touch.Pressed)
                brush.Edge(body, 7, Palette.Ink.Thin(.45f), blur: 4);
        }

        // Drawn after the clip has ended, since these lines lie on the border and would lose their
        // outer half inside it.
        Edges(brush, box, main ? Palette.Of("#5B1610") : Palette.Ink);
    }

    private static void Disabled(Brush brush)
    {
        Wood(brush, Shape.Torn(Body, 1.1f, 3, 5), Body, Palette.Of("#E9E0CC"), Palette.Of("#8A6A3E").Thin(.2f));
        Edges(brush, Body, Palette.SoftInk.Thin(.35f));
    }

    /// <summary>Bristle marks run along the button, so its middle may be stretched.</summary>
    private static void Wood(Brush brush, Shape body, SKRect box, SKColor colour, SKColor marks)
    {
        // The stroke starts and ends 4 beyond the box and is 1.05 times its height, 42 for a body
        // of 40; the clip cuts off what sticks out.
        brush.Fill(body, colour);
        using (brush.Inside(body))
            brush.Dry([(box.Left - 4, box.MidY), (box.MidX, box.MidY + 1), (box.Right + 4, box.MidY)], box.Height * 1.05f, marks, .45f, .6f, bristle: 1.3f);
    }

    private static void Edges(Brush brush, SKRect box, SKColor ink)
    {
        // Four separate lines that stop 2 or 3 short of most corners, so the frame looks drawn by
        // hand. The lower one is the thickest, which gives the button weight.
        brush.Line([(box.Left + 3, box.Top), (box.MidX, box.Top - .4f), (box.Right - 3, box.Top)], 1.7f, ink, Pressure.Even, .4f);
        brush.Line([(box.Left + 2, box.Bottom), (box.MidX, box.Bottom + .5f), (box.Right - 3, box.Bottom)], 2.6f, ink, Pressure.Even, .4f);
        brush.Line([(box.Left, box.Top + 3), (box.Left - .4f, box.MidY), (box.Left, box.Bottom - 3)], 2, ink, Pressure.Even, .4f);
        brush.Line([(box.Right, box.Top + 3), (box.Right + .4f, box.MidY), (box.Right, box.Bottom - 3)], 2, ink, Pressure.Even, .4f);
    }
}
