namespace Mistvale.Screens;

/// <summary>Something that the rules ask, with numbered answers. It stays on screen until one of them settles it.</summary>
public abstract class QuestionPanel : Panel
{
    private readonly Func<int, bool> chosen;
    private bool isAnswered;

    /// <param name="chosen">Answers whether the question is done; if not, it stays on screen.</param>
    protected QuestionPanel(Func<int, bool> chosen)
    {
        this.chosen = chosen;
        DimsBehind = true;
    }

    /// <summary>The answer of whoever closes the panel; none: it was never asked.</summary>
    public int? Leave { get; init; }

    protected void Choose(int number)
    {
        // The answer may ask the next question. It lies above this one, which stays until that is settled.
        isAnswered = chosen(number);
        if (isAnswered)
            Close();
    }

    protected override void OnClose()
    {
        if (!isAnswered && Leave is { } answer)
            chosen(answer);
    }
}
