namespace Mistvale.Core;

/// <summary>One line of the ranking: who, of which faction, with how many draws.</summary>
public sealed record RankingEntry(string Name, string Faction, int Draws);
