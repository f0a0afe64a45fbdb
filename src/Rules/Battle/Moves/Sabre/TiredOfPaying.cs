/*
 * Draws its bonus from the Weakness already on the unit, and may add more after the damage, which
 * then feeds later cuts.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Weakens, and cuts deeper where somebody is weak.</summary>
public sealed class TiredOfPaying(Skill skill) : ActionSkill(skill)
{
    public override bool FindNext() => TurnToAnyone();

    public override int? BonusAgainst(BattleUnit unit) => unit.Status.Weakness.Strength * AmountB;

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Rolls(ChanceB))
            unit.Status.InflictWeakness(AmountA);
    }
}
