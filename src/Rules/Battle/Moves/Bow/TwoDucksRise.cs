/*
 * Chooses its bonus by ChainLeft: AmountA at 1, otherwise the damage stored by the latest hit.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The second arrow adds what the first one did.</summary>
public sealed class TwoDucksRise(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) => ChainLeft == 1 ? AmountA : ActionCounter;

    public override void AfterDamage(BattleUnit unit, int damage) => unit.AddDefence(-Share(FractionA, Bearer.BaseAgility));

    /// <summary>
    /// Overwrites instead of adding up, so earlier hits drop out.
    /// </summary>
    public override void AfterHit(BattleUnit unit, int damage) => ActionCounter = damage;
}
