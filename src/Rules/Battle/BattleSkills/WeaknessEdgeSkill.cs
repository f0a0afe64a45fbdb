using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Finds the weak spot of those who have one.</summary>
public sealed class WeaknessEdgeSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        return hit.Source == HitSource.Close ? damage + (hit.Target.Status.Weakness.Strength * AmountA) : damage;
    }
}
