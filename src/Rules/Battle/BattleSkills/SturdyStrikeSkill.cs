/*
 * Raises its bearer's damage by a fraction against targets with less defence.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes harder at the less protected.</summary>
public sealed class SturdyStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        // Equal defence earns nothing; with FractionA 0.25, 40 becomes 50.
        return hit.Target.Defence < Bearer.Defence ? (int)((1 + FractionA) * damage) : damage;
    }
}
