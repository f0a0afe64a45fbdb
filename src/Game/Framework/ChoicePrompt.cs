/*
 * Puts a question over a dimmed background and runs the callback of the answer chosen, while
 * closing it unanswered runs the one for no.
 */
namespace Mistvale.Screens;

/// <summary>A question with two answers, above everything else.</summary>
public sealed class ChoicePrompt : Panel
{
    private readonly Action? no;
    private bool isAnswered;

    public ChoicePrompt(string question, string yesCaption, string noCaption, Action? yes, Action? no)
    {
        this.no = no;
        IsFramed = HasCloseButton = false;
        KeepsItsFoot = true;
        DimsBehind = true;
        Content.Add(new Label(question) { Fill = Fill.Width });
        Footer.Add(
            new Button(noCaption, () => Answer(no)),
            new Button(yesCaption, () => Answer(yes)) { IsMain = true });
    }

    // Walking away from a question is a no.
    protected override void OnClose()
    {
        if (!isAnswered)
            no?.Invoke();
    }

    private void Answer(Action? answer)
    {
        // Must be set before Close, or OnClose would take the closing for a no and a yes would run
        // both callbacks.
        isAnswered = true;
        Close();
        answer?.Invoke();
    }
}
