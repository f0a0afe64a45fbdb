/*
 * Adds a share of the attribute gaps between bearer and target to each blow, then has AddToOne
 * lower the struck unit by AmountA.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Lives on every difference, and makes it smaller.</summary>
public sealed class GardenEvensOut(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    /// <summary>
    /// Gaps count in both directions: differences of 3, -2, 0 and 1 sum to 6.
    /// </summary>
    public override int? BonusAgainst(BattleUnit unit) => Share(
        FractionA,
        Math.Abs(unit.Attack - Bearer.Attack) + Math.Abs(unit.Defence - Bearer.Defence)
            + Math.Abs(unit.Agility - Bearer.Agility) + Math.Abs(unit.Spirit - Bearer.Spirit));

    public override void AfterDamage(BattleUnit unit, int damage) => AddToOne(unit, -AmountA);
}
