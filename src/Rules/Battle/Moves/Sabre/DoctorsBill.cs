/*
 * Cuts deeper the more the bearer himself suffers, whatever the state of the target, and weakens
 * the unit's Attack on a critical.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Whatever ails its owner makes the cut deeper.</summary>
public sealed class DoctorsBill(Skill skill) : ActionSkill(skill)
{
    public override int Strike()
    {
        var damage = base.Strike();
        // Rolled only after the base strike, and whatever damage that did.
        if (Rolls(Chance))
            Target.Status.InflictCripple(AmountA);

        return damage;
    }

    public override int? BonusAgainst(BattleUnit unit) => Bearer.Status.NegativeTotal * AmountB;

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        if (Action.IsCritical)
            unit.AddAttack(-AmountC);
    }
}
