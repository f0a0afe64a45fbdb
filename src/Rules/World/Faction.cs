using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One faction: where it lives, who belongs to it, what it teaches.</summary>
public sealed class Faction
{
    public required string Id { get; init; }

    /// <summary>Map node of its seat.</summary>
    public string? HomePlace { get; set; }

    /// <summary>Row of the unit table that its ordinary members are made from.</summary>
    public required string MemberTemplate { get; init; }

    /// <summary>Sworn enemy.</summary>
    public string? Rival { get; set; }

    /// <summary>Weakest first, the leader last.</summary>
    public List<Unit> Members { get; } = [];

    /// <summary>Ids of the skills that it teaches, lowest grade first.</summary>
    public List<string> Library { get; } = [];
}
