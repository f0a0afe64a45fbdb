using Mistvale.Skills;

namespace Mistvale.Items;

/// <summary>Held in a fight. Copies merge into one and make it stronger.</summary>
public class Weapon : Item
{
    private const int MostCopiesThatCount = 30;
    private const int CopiesThatDouble = 20;

    /// <summary>The fighting style that it is used in.</summary>
    public FightingStyle Style => (FightingStyle)Kind;

    public int BaseAttack { get; init; }

    public int BaseAccuracy { get; init; }

    public int BasePenetration { get; init; }

    public override bool GrowsWithCopies => Count < MostCopiesThatCount;

    public int AttackBonus => WithCopies(BaseAttack);

    public int AccuracyBonus => WithCopies(BaseAccuracy);

    public int Penetration => WithCopies(BasePenetration);

    public int CritChance { get; init; }

    public int DefenceIgnorePercent { get; init; }

    public int LifestealPercent { get; init; }

    /// <summary>Lance, chain, fan: how often their own trick succeeds, in percent.</summary>
    public int Chance { get; init; }

    /// <summary>Sabre: what a plain cut adds to the Attack, and the percentage of his Spirit that its owner drinks with a perfect one.</summary>
    public int Thirst { get; init; }

    /// <summary>Sabre: what a perfect blow adds.</summary>
    public float PerfectShare { get; init; }

    /// <summary>Maul: how much of the blow lands on whoever stands near.</summary>
    public float SideShare { get; init; }

    /// <summary>Chain: how weak it leaves one.</summary>
    public int Weakness { get; init; }

    /// <summary>Chain: the Defence that each blow carries over to its owner.</summary>
    public int DefenceTaken { get; init; }

    /// <summary>Chain: that much of its owner's own Defence on top.</summary>
    public float DefenceShare { get; init; }

    /// <summary>Fan: how much of his hit points its owner gets back.</summary>
    public float HealShare { get; init; }

    /// <summary>Fan: how much of all his attributes strikes along when it doesn't heal.</summary>
    public float AttributeShare { get; init; }

    /// <summary>Bow: what distance takes from the aim.</summary>
    public int Drift { get; init; }

    /// <summary>Bow: the percentage of the archer's Agility that an arrow takes along when it misses.</summary>
    public int Graze { get; init; }

    protected override IEnumerable<string> Describe() =>
        [.. base.Describe(), ItemDescription.WeaponStyle(this), ItemDescription.WeaponValues(this)];

    /// <summary>Each copy beyond the first adds a twentieth.</summary>
    private int WithCopies(int value) => value * (CopiesThatDouble + Math.Min(Count, MostCopiesThatCount) - 1) / CopiesThatDouble;
}
