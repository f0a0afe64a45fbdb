/*
 * Rolls after each wound to its bearer and, on success, inflicts weakness on the attacker.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>May weaken whoever wounds its bearer.</summary>
public sealed class WeakenOnHitSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        // A wound without an attacker rolls too, but weakens nobody.
        if (Rolls(Chance))
            hit.Attacker?.Status.InflictWeakness(AmountA, stacks: false);
    }
}
