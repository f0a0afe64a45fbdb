using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Something that one may answer in a conversation.</summary>
public sealed class AnswerRow : ListRow
{
    public AnswerRow(string words)
    {
        Height = 44;
        Add(new Label(words, TextStyle.Body) { Anchor = Anchor.Left, Margin = new(18, 0), MaxLines = 2 });
    }
}
