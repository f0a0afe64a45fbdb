using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>May poison whoever wounds its bearer at close quarters. How the bearer thrives on poison is told where poison is.</summary>
public sealed class PoisonOnHitSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageTaken(Hit hit, int damage)
    {
        if (hit.Source == HitSource.Close && Rolls(Chance))
            hit.Attacker?.Status.InflictPoison(AmountA, stacks: false);
    }
}
