namespace Mistvale.Core;

/// <summary>A spoken line, or a narrated one when nobody speaks.</summary>
public sealed class DialogueLine(string? speaker, string text) : DialogueEntry
{
    /// <summary>Id of the unit who speaks; none for the narrator.</summary>
    public string? Speaker => speaker;

    public string Text => text;

    /// <summary>Ids of all who have a part in the talk. Whomever the narrator names among them stands there.</summary>
    public IReadOnlyList<string> Company { get; init; } = [];

    /// <summary>It ends with what the hero is to do, which nobody should skip.</summary>
    public bool IsHighlighted { get; init; }

    /// <summary>Runs once, when the player goes on after the line.</summary>
    public Action? Dismissed { get; set; }
}
