namespace Mistvale.Core;

/// <summary>A notice that waits to be told, and what happens when it has been read.</summary>
public sealed record PatientNotice(string Text, Action? Closed);
