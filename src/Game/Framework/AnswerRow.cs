using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>Something that one may answer in a conversation.</summary>
public sealed class AnswerRow : ListRow
{
    private const float LeastHeight = 42;

    /// <param name="words">What is said; what it comes to may stand below it in further lines.</param>
    /// <param name="sign">What stands before the words; none: they speak for themselves.</param>
    /// <param name="whyNot">Why nobody can say it just now: the words are pale then.</param>
    public AnswerRow(string words, string sign = "", string? whyNot = null)
    {
        WhyNot = whyNot;
        var lines = words.Split('\n', 2);
        Height = 0;
        Add(new Row
        {
            Anchor = Anchor.Left,
            Margin = new(18, 6),
            Spacing = 10,
            Align = Align.Centre,
            Children = [new Picture(sign) { Size = new(22), Tint = Palette.SoftInk, Visible = sign != "" }, new Column { Children = [new Label(lines[0], TextStyle.Body) { Colour = IsEnabled ? null : Palette.FaintInk }, new Label(lines[^1], TextStyle.Second) { Visible = lines.Length > 1 }] }],
        });
    }

    /// <summary>A row for each answer that may be given.</summary>
    public static IEnumerable<AnswerRow> RowsOf(DialogueChoice choice) =>
        from answer in choice.Options.Index()
        where answer.Item != ""
        select new AnswerRow(answer.Item, whyNot: choice.WhyNot?.Invoke(answer.Index)) { Clicked = () => choice.Pick(answer.Index) };

    /// <summary>The keys of every conversation: Enter and Space read on, or give the only answer there is; numbers pick one.</summary>
    public static bool Press(Keys key, Action readOn, IReadOnlyList<Node> answers)
    {
        if (key is Keys.Enter or Keys.Space)
        {
            if (answers is [AnswerRow only])
                only.Clicked?.Invoke();
            else
                readOn();

            return true;
        }

        var number = key - Keys.D1;
        if (number < 0 || number >= answers.Count)
            return false;

        ((AnswerRow)answers[number]).Clicked?.Invoke();
        return true;
    }

    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Max(base.MeasureContent(room), new(0, LeastHeight));
}
