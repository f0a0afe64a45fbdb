using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The first blow after its turn hurts in full, each further one less.</summary>
public sealed class AdaptationSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is null)
            return damage;

        if (damage < 1)
            return 0;

        var left = Math.Max(damage - ActionCounter, 0);
        ActionCounter += AmountA;
        return left;
    }
}
