namespace Mistvale.Core;

/// <summary>
/// Lines and choices that wait to be read. What is added while a conversation runs comes right after
/// the entry on show, before what was queued earlier.
/// </summary>
public sealed class DialogueQueue
{
    private readonly LinkedList<DialogueEntry> entries = new();
    private LinkedListNode<DialogueEntry>? cursor;
    private bool isHushed;

    /// <summary>Somebody wants the conversation to be read from its front.</summary>
    public event Action? Shown;

    /// <summary>A choice was answered and has left; read on.</summary>
    public event Action? Resumed;

    public DialogueEntry? First => entries.First?.Value;

    public bool IsEmpty => entries.Count == 0;

    public bool Contains(DialogueEntry entry) => entries.Contains(entry);

    public DialogueLine AddLine(string? speaker, string text, Action? dismissed = null, bool highlighted = false)
    {
        var line = new DialogueLine(speaker, text) { Dismissed = dismissed, IsHighlighted = highlighted };
        Add(line);
        return line;
    }

    /// <summary>
    /// Adds a whole talk as it is written, one line a speaker: "hero: Dry boots." What <paramref name="dismissed"/>
    /// does comes after its last line.
    /// </summary>
    public void AddTalk(string script, Cast cast, Action? dismissed = null)
    {
        var company = cast.Select(part => part.Value).OfType<string>().Distinct().ToList();
        var lines = script.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        for (var i = 0; i < lines.Length; i++)
        {
            var colon = lines[i].IndexOf(':');
            Add(new DialogueLine(cast[lines[i][..colon]], lines[i][(colon + 1)..].TrimStart()) { Company = company, Dismissed = i == lines.Length - 1 ? dismissed : null });
        }
    }

    public DialogueChoice AddChoice(params IReadOnlyList<string> options) => AddChoice(options, leave: null);

    /// <param name="whyNot">Why an option can't be had just now; none where it can.</param>
    public DialogueChoice AddChoice(IReadOnlyList<string> options, int? leave, Func<int, string?>? whyNot = null)
    {
        var choice = new DialogueChoice(options) { Leave = leave, WhyNot = whyNot };
        Add(choice);
        return choice;
    }

    public void Add(DialogueEntry entry)
    {
        cursor = cursor?.List is null ? entries.AddFirst(entry) : entries.AddAfter(cursor, entry);
    }

    public void RemoveFirst()
    {
        if (entries.Count > 0)
            entries.RemoveFirst();

        cursor = entries.First;
    }

    /// <summary>Removes the entry that was on show, even when the queue has changed since.</summary>
    public void Remove(DialogueEntry entry)
    {
        if (First == entry)
            RemoveFirst();
        else
            entries.Remove(entry);
    }

    public void Clear()
    {
        entries.Clear();
        cursor = null;
    }

    public void Show()
    {
        if (!isHushed)
            Shown?.Invoke();
    }

    /// <summary>What is added until the answer is disposed of waits for the next who wants the conversation to be read.</summary>
    public IDisposable Hush()
    {
        isHushed = true;
        return new Silence(this);
    }

    /// <summary>Goes on after a choice was answered, which may no longer be the first to be read.</summary>
    public void Resume()
    {
        if (entries.FirstOrDefault(entry => entry is DialogueChoice { IsAnswered: true }) is { } answered)
            Remove(answered);

        Resumed?.Invoke();
    }

    private sealed class Silence(DialogueQueue queue) : IDisposable
    {
        public void Dispose() => queue.isHushed = false;
    }
}
