namespace Mistvale.Core;

/// <summary>Answers to pick from. Empty ones keep their place in the count and are not shown.</summary>
public class DialogueChoice(IReadOnlyList<string> options) : DialogueEntry
{
    public IReadOnlyList<string> Options => options;

    /// <summary>The player picked the option at this index. The choice stays until the queue is resumed.</summary>
    public event Action<int>? Chosen;

    public void Pick(int index) => Chosen?.Invoke(index);
}
