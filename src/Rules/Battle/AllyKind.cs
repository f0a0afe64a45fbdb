namespace Mistvale.Battle;

/// <summary>What an ally who is linked to a unit lends it. The numbers are those of the unit table.</summary>
public enum AllyKind
{
    CriticalChance = 1,
    CriticalDamage = 2,
    Lifesteal = 3,

    /// <summary>Percent less of it.</summary>
    DamageTaken = 4,
    MaulDamage = 5,
    SabreDamage = 6,
    LanceDamage = 7,
    ChainDamage = 8,
    FanDamage = 9,
    BowDamage = 10,
}
