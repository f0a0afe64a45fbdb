namespace Mistvale.Items;

/// <summary>What a worn piece can raise. Wards lower the damage from a weapon, edges raise the damage done with it.</summary>
public enum GearStat
{
    HitPointsPercent = 4,
    AttackPercent = 5,
    DefencePercent = 6,
    AgilityPercent = 7,
    SpiritPercent = 8,

    MaulWard = 9,
    SabreWard = 10,
    LanceWard = 11,
    FanWard = 12,
    ChainWard = 13,
    BowWard = 14,

    /// <summary>Against bare hands and everything else.</summary>
    CommonWard = 15,

    MaulEdge = 16,
    SabreEdge = 17,
    LanceEdge = 18,
    FanEdge = 19,
    ChainEdge = 20,
    BowEdge = 21,

    /// <summary>Perfect blows do more.</summary>
    PerfectForm = 22,

    /// <summary>Status effects are weaker.</summary>
    Composure = 23,

    HitPoints = 24,
    Attack = 25,
    Defence = 26,
    Agility = 27,
    Spirit = 28,
}
