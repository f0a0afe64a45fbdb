namespace Mistvale.Core;

/// <summary>One step of a conversation.</summary>
public abstract class DialogueEntry;
