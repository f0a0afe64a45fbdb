using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Strikes harder at close quarters the more it has lost.</summary>
public sealed class WoundedFurySkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        return hit.Source == HitSource.Close ? damage + (int)(FractionA * Bearer.LostHp) : damage;
    }
}
