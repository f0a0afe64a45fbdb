namespace Mistvale.Battle;

/// <summary>What an ally who is linked to a unit lends it. The numbers are those of the unit table.</summary>
public enum AllyKind
{
    CriticalChance = 1,

    /// <summary>Lent to a foe, it makes critical hits on him worse.</summary>
    CriticalDamageTaken = 2,

    /// <summary>Lent to a foe, it lets his attackers drink from the wound.</summary>
    LifestealTaken = 3,
    DamageTaken = 4,
    MaulDamage = 5,
    SabreDamage = 6,
    LanceDamage = 7,
    ChainDamage = 8,
    FanDamage = 9,
    BowDamage = 10,
}
