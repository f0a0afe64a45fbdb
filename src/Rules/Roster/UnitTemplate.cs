using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>One row of the unit table: what everybody made from it begins with.</summary>
public sealed record UnitTemplate
{
    /// <summary>"unit.borrack".</summary>
    public required string Id { get; init; }

    /// <summary>Picture among the portraits; copies add their number.</summary>
    public required string Portrait { get; init; }

    public string? Faction { get; init; }

    /// <summary>People made from this row when the factions gather for a new life. Two or more are numbered copies, each with a face of its own.</summary>
    public int People { get; init; }
}
