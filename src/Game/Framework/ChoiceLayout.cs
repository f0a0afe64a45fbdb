namespace Mistvale.Screens;

/// <summary>
/// One question and its answers. An empty answer keeps its number and is not shown. Two or three short ones stand at the
/// foot, and the first is what most people come for; more of them are a list of equals.
/// </summary>
public sealed class ChoiceLayout : QuestionPanel
{
    private const int FewAnswers = 3;
    private const int LettersAtFoot = 34;

    /// <param name="land">What one sees where it leads to; none: it leads nowhere.</param>
    /// <param name="sign">What stands before each answer. Answers with a sign are equals, however few and short.</param>
    /// <param name="whyNot">Why an answer can't be given just now.</param>
    public ChoiceLayout(string title, string question, IReadOnlyList<string> options, Func<int, bool> chosen, LandView? land = null, string sign = "", Func<int, string?>? whyNot = null)
        : base(chosen)
    {
        Title = title;
        HasCloseButton = title != "";
        IsFramed = title != "" || land is not null;
        KeepsItsFoot = true;
        var column = new Column { Fill = Fill.Width, Spacing = 6 };
        if (land is not null)
            column.Add(new Column { Fill = Fill.Width, Margin = new(0, 0, 0, 8), Children = [land] });

        if (question != "")
            column.Add(new Label(question) { Fill = Fill.Width, Margin = new(0, 0, 0, 8) });

        Content.Add(new ScrollView(column));
        var shown = Enumerable.Range(0, options.Count).Where(number => options[number] != "").ToList();
        if (sign == "" && shown.Count <= FewAnswers && shown.Sum(number => options[number].Length) <= LettersAtFoot)
        {
            // The last one at the right, under the hand: that is the first answer.
            foreach (var number in shown.AsEnumerable().Reverse())
                Footer.Add(new Button(options[number], () => Choose(number)) { IsMain = number == shown[0], WhyNot = whyNot?.Invoke(number) });
        }
        else
        {
            foreach (var number in shown)
                column.Add(new AnswerRow(options[number], sign, whyNot?.Invoke(number)) { Clicked = () => Choose(number) });
        }
    }
}
