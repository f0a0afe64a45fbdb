using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>What a faction is in every life.</summary>
public sealed record FactionRow
{
    public required string Id { get; init; }

    /// <summary>Row of the unit table that its ordinary members are made from.</summary>
    public string? MemberTemplate { get; init; }

    /// <summary>Styles whose skills it teaches; none teaches what its members happen to know.</summary>
    public IReadOnlyList<FightingStyle> Schools { get => field ?? []; init; }

    /// <summary>What its people carry and its smith makes: the weapons of the school, and sabres where there is none.</summary>
    public IReadOnlyList<FightingStyle> Weapons => Schools.Count > 0 ? Schools : [FightingStyle.Sabre];

    /// <summary>Ids of the skills whose books lie in its hall.</summary>
    public IReadOnlyList<string> Readings { get => field ?? []; init; }
}
