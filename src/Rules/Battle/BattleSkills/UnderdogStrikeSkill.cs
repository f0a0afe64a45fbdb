/*
 * Adds a flat AmountA to its bearer's damage when the target's attack is higher.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Tries harder against the stronger.</summary>
public sealed class UnderdogStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        // Compares current attack values; a tie adds nothing.
        return Bearer.Attack < hit.Target.Attack ? damage + AmountA : damage;
    }
}
