namespace Mistvale.Screens;

/// <summary>The paper at the lower edge on which words stand, below whoever they are about.</summary>
public sealed class SpeechSheet : Row
{
    public SpeechSheet()
    {
        Anchor = Anchor.Bottom;
        Fill = Fill.Width;
        Margin = new(40, 0, 40, 24);
        Padding = new(42, 28, 38, 22);
        Spacing = 30;
        Align = Align.Start;
    }

    /// <summary>It grows with the words, and is never so low that it jumps about.</summary>
    public float LeastHeight { get; init; }

    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(0, LeastHeight));

    protected override void Draw(Painter painter) => painter.Sheet(Bounds, isFramed: true);
}
