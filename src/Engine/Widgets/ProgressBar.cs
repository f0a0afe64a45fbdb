/*
 * Draws a frame and a fill cut to the share: width and picture part shrink together, so the fill
 * is uncovered from the left and not squeezed.
 */
namespace Mistvale.Engine;

/// <summary>How much of something is there, from 0 to 1.</summary>
public class ProgressBar(float value = 0) : Node
{
    public float Value { get; set; } = value;

    public Color Colour { get; set; } = Palette.Jade;

    protected override Vector2 MeasureContent(Vector2 room) => new(120, 10);

    protected override void Draw(Painter painter)
    {
        painter.Part(Kit.BarFrame, Bounds);
        // Only the drawing is limited; Value keeps what was set.
        var share = Math.Clamp(Value, 0, 1);
        var inner = Bounds.Shrink(1);
        if (share > 0)
            painter.Picture(Kit.BarFill, inner with { Width = inner.Width * share }, new(0, 0, share, 1), Colour);
    }
}
