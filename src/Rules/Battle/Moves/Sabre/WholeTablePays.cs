/*
 * Rolls once per strike whether to hit everybody or make the base strike; either way a critical
 * raises the bearer's own Attack by AmountA.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>One cut, or one for everybody.</summary>
public sealed class WholeTablePays(Skill skill) : ActionSkill(skill)
{
    public override int Strike() => Rolls(Chance) ? StrikeAll() : base.Strike();

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Spirit);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Action.IsCritical)
            Bearer.AddAttack(AmountA);
    }
}
