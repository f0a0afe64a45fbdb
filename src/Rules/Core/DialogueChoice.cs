namespace Mistvale.Core;

/// <summary>Answers to pick from. Empty ones keep their place in the count and are not shown.</summary>
public class DialogueChoice(IReadOnlyList<string> options) : DialogueEntry
{
    public IReadOnlyList<string> Options => options;

    /// <summary>The answer of whoever would rather go; none: there is no way round this one.</summary>
    public int? Leave { get; init; }

    /// <summary>Why an answer can't be given just now; none where each can. Whoever gives it all the same hears why, too.</summary>
    public Func<int, string?>? WhyNot { get; init; }

    /// <summary>The player picked the option at this index. The choice stays until the queue is resumed.</summary>
    public event Action<int>? Chosen;

    /// <summary>An answer was picked, though it may have been refused.</summary>
    public bool IsAnswered { get; private set; }

    public void Pick(int index)
    {
        IsAnswered = true;
        Chosen?.Invoke(index);
    }
}
