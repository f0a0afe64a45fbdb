namespace Mistvale.Roster;

/// <summary>A hall that takes challenges, with its fighters in the order in which they step forward.</summary>
public sealed record OpponentGroup(string Id, IReadOnlyList<string> Members);
