namespace Mistvale.World;

/// <summary>The kind of visit that was chosen for a place.</summary>
public sealed record PendingVisit(string Place, BattleKind Kind);
