namespace Mistvale.World;

/// <summary>One of the nine fields. Many places share one.</summary>
public sealed class Arena
{
    public required string Id { get; init; }

    public required IReadOnlyList<ArenaArea> Areas { get; init; }
}
