/*
 * Wounds taken may add attack in proportion to the damage, and each damaging blow brings attack
 * back towards its base.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Being wounded builds strength, and wounding others lets it off.</summary>
public sealed class FrenzySkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (Rolls(Chance))
            Bearer.AddAttack((int)(FractionA * damage));
    }

    public override void AfterDamageDealt(Hit hit, int damage)
    {
        var gained = Bearer.Attack - Bearer.BaseAttack;
        // A surplus of 20 shrinks to 17, so 3 is taken.
        Bearer.AddAttack((int)(0.85f * gained) - gained);
    }
}
