using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>One question and its answers, one below the other. An empty answer keeps its number and is not shown.</summary>
public sealed class ChoiceLayout : Panel
{
    private readonly Func<int, bool> chosen;
    private bool isAnswered;

    /// <param name="chosen">Answers whether the question is done; if not, it stays on screen.</param>
    public ChoiceLayout(string title, string question, IReadOnlyList<string> options, Func<int, bool> chosen)
    {
        this.chosen = chosen;
        Title = title;
        HasCloseButton = title != "";
        DimsBehind = true;

        var column = new Column { Fill = Fill.Width, Spacing = 10 };
        if (question != "")
            column.Add(new Label(question) { Fill = Fill.Width, Margin = new(0, 0, 0, 8) });

        for (var i = 0; i < options.Count; i++)
        {
            var number = i;
            if (options[i] != "")
                column.Add(new Button(options[i], () => Choose(number)) { Fill = Fill.Width });
        }

        Content.Add(column);
    }

    /// <summary>The answer of whoever closes the panel; none: it was never asked.</summary>
    public int? Leave { get; set; }

    protected override void OnClose()
    {
        if (!isAnswered && Leave is { } answer)
            chosen(answer);
    }

    private void Choose(int number)
    {
        // The answer may ask the next question. It lies above this one, which stays until that is settled.
        isAnswered = chosen(number);
        if (isAnswered)
            Close();
    }
}
