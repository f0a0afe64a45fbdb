namespace Mistvale.World;

/// <summary>What a talent of the hero changes. The numbers are those that saves and draws know.</summary>
public enum BonusKind
{
    /// <summary>The foes and finds of a place come back sooner.</summary>
    PlaceGrowth = 0,

    /// <summary>More damage to bearers of treasure.</summary>
    ChestDamage = 1,

    /// <summary>Timed work goes well more often.</summary>
    WorkLuck = 2,

    SabreDamage = 3,
    MaulDamage = 4,
    LanceDamage = 5,
    ChainDamage = 6,
    FanDamage = 7,
    BowDamage = 8,
    AllDamage = 9,

    /// <summary>Less damage taken.</summary>
    Toughness = 10,

    BeastDamage = 11,

    /// <summary>More grain, silver, iron and herbs as a reward.</summary>
    GoodsRewards = 12,

    /// <summary>More lore and merit as a reward.</summary>
    LoreRewards = 13,

    /// <summary>More experience for a defeated foe.</summary>
    DefeatExperience = 14,

    /// <summary>The fewest held places that nobody attacks.</summary>
    SafePlaces = 15,

    /// <summary>Percent to hold a contested place.</summary>
    HoldChance = 16,

    CheaperSkills = 17,

    /// <summary>Training that costs no stamina.</summary>
    FreeTraining = 18,

    /// <summary>Treasures on the road that count double.</summary>
    DoubleTreasure = 19,
}
