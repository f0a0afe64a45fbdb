using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Something that one may answer in a conversation.</summary>
public sealed class AnswerRow : ListRow
{
    private const float LeastHeight = 42;

    public AnswerRow(string words)
    {
        Height = 0;
        Add(new Label(words, TextStyle.Body) { Anchor = Anchor.Left, Margin = new(18, 6) });
    }

    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(0, LeastHeight));
}
