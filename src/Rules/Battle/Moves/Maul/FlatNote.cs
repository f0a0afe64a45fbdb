/*
 * Adds a share of the bearer's Spirit to the blow, and rolls on Chance after damage to leave
 * Weakness behind.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Leaves the hurt weak, now and then.</summary>
public sealed class FlatNote(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Spirit);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Rolls(Chance))
            unit.Status.InflictWeakness(AmountA);
    }
}
