using Mistvale.Skills;

namespace Mistvale.Items;

/// <summary>Held in a fight. Copies merge into one and make it stronger.</summary>
public class Weapon : Item
{
    private const int MostCopiesThatCount = 30;
    private const float GainPerCopy = 0.05f;

    /// <summary>The fighting style that it is used in.</summary>
    public FightingStyle Style => (FightingStyle)Kind;

    public int BaseAttack { get; init; }

    public int BaseAccuracy { get; init; }

    public int BasePenetration { get; init; }

    public int AttackBonus => WithCopies(BaseAttack);

    public int AccuracyBonus => WithCopies(BaseAccuracy);

    public int Penetration => WithCopies(BasePenetration);

    public int CritChance { get; init; }

    public int DefenceIgnorePercent { get; init; }

    public int LifestealPercent { get; init; }

    protected override IEnumerable<string> Describe() =>
        [.. base.Describe(), ItemDescription.WeaponStyle(this), ItemDescription.WeaponValues(this)];

    /// <summary>Each copy beyond the first adds a twentieth.</summary>
    private int WithCopies(int value) =>
        (int)((((Math.Min(Count, MostCopiesThatCount) - 1) * GainPerCopy) + 1) * value);
}
