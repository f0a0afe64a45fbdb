/*
 * Adds a share of the bearer's current Attack against each foe, and leaves the chain to the base
 * class.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>All foes, again and again.</summary>
public sealed class WholeHiveTurnsOut(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => true;

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Attack);
}
