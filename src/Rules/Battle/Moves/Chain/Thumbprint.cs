/*
 * Adds a flat AmountA to the strike, then stacks AmountB of Weakness on the foe after the hit.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Leaves more Weakness each time.</summary>
public sealed class Thumbprint(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => AmountA;

    public override void AfterHit(BattleUnit unit, int damage) => unit.Status.InflictWeakness(AmountB, stacks: true);
}
