/*
 * Names the parts of the panels, sets the canvas of each and ties it to the code that paints it.
 * Works holds one entry for each picture; the larger drawings come from Papers, Buttons, Controls
 * and Frames, and simple lines are given in place. Part makes the path under kit/ and is used by
 * Buttons too, so the names there and here share one folder and must differ.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Everything that panels are put together from. The README tells where each part may be stretched.</summary>
internal static class Kit
{
    /// <summary>
    /// Sizes belong to the coordinates in the painting methods, so change both together:
    /// Papers.Panel, for one, puts its sheet at 20 to 180 because the canvas is 200. The portrait
    /// parts are made to lie on each other: ground and frame share the edge from 6 to 66, while the
    /// outline takes PortraitEdge(2), from 4 to 68, and so runs around the frame. Both rings use
    /// the same turn and differ only in width, which lets one take the other's place without a
    /// shift.
    /// </summary>
    public static IEnumerable<Work> Works =>
    [
        Part("panel", 200, 200, brush => Papers.Panel(brush, ruled: true)),
        Part("panel-plain", 200, 200, brush => Papers.Panel(brush, ruled: false)),
        Part("tile", 256, 256, brush => brush.PaperTile(256)) with { RunsOn = true },
        Part("strip", 140, 72, Papers.Strip),
        Part("plate", 80, 32, Papers.Plate),
        Part("tip", 120, 92, Papers.Tip),
        Part("tip-line", 200, 6, brush => brush.Line([(2, 3), (100, 2.4f), (198, 3)], 1.6f, Palette.Gold.Thin(.9f))),
        Part("title-stroke", 430, 12, brush => brush.Dry([(3, 6), (215, 4), (427, 7)], 6, Palette.Ink.Thin(.75f), 0, .95f, Pressure.Nail, 1.1f)),

        .. Buttons.Works,
        Part("tab-chosen", 128, 44, Buttons.ChosenTab),

        Part("row-normal", 120, 80, brush => Papers.Row(brush, Palette.Row.Thin(.62f))),
        Part("row-hover", 120, 80, brush => Papers.Row(brush, Palette.Of("#F4E7C8"))),
        Part("row-chosen", 120, 80, Papers.ChosenRow),
        Part("row-line", 200, 6, brush => brush.Line([(2, 3), (100, 3.4f), (198, 3)], 1.4f, Palette.SoftInk.Thin(.5f), roughness: .6f)),

        Part("bar-frame", 40, 14, Controls.BarFrame),
        Part("bar-fill", 160, 8, Controls.BarFill) with { RunsOn = true },
        Part("slider-track", 200, 8, brush => brush.Line([(2, 4), (100, 4), (198, 4)], 3, Palette.SoftInk.Thin(.6f), Pressure.Even, .4f)),
        Part("slider-fill", 200, 12, brush => brush.Dry([(2, 6), (100, 5.5f), (198, 6)], 8, Palette.Red, 0, .2f, bristle: 1.1f)),
        Part("slider-knob", 26, 26, Controls.SliderKnob),
        Part("scroll-track", 10, 160, brush => brush.Line([(5, 1), (5, 80), (5, 159)], 2, Palette.SoftInk.Thin(.5f), Pressure.Even, .3f)),
        Part("scroll-thumb", 14, 100, Controls.ScrollThumb),
        Part("text-box", 80, 52, Controls.TextBox),
        Part("toggle-off", 32, 32, brush => Controls.Toggle(brush, ticked: false)),
        Part("toggle-on", 32, 32, brush => Controls.Toggle(brush, ticked: true)),
        Part("badge", 24, 24, Controls.Badge),
        Part("focus", 72, 56, brush => brush.Edge(Shape.Torn(new SKRect(6, 6, 66, 50), 1, 7, 5), 3, Palette.Gold)),

        Part("portrait-ground", 72, 72, brush => brush.Fill(Frames.PortraitEdge(0), Palette.Of("#E6D6B2"))),
        Part("portrait-frame", 72, 72, brush => brush.Edge(Frames.PortraitEdge(0), 3.6f, Palette.White)),
        Part("portrait-outline", 72, 72, brush => brush.Edge(Frames.PortraitEdge(2), 1.2f, Palette.Ink)),
        Part("seal", 48, 48, brush => brush.Seal(null, (24, 24), 42, Palette.White)),
        Part("ring", 208, 88, brush => Frames.Ring(brush, 5.5f)),
        Part("ring-strong", 208, 88, brush => Frames.Ring(brush, 9)),
        Part("ring-fill", 208, 88, brush => brush.Wash(Shape.Oval((104, 44), 184, 66), Palette.White, 5, .35f, 0)),
    ];

    /// <summary>
    /// The name becomes the file name, so "tile" is written as kit/tile.png. Callers that need
    /// more, such as RunsOn, change the returned picture using a with expression.
    /// </summary>
    public static Picture Part(string name, float width, float height, Action<Brush> draw) => new($"kit/{name}.png", width, height, draw);
}
