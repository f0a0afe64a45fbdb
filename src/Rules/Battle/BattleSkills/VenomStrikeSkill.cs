using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Close wounds may be poisoned.</summary>
public sealed class VenomStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (hit.Source == HitSource.Close && Rolls(Chance))
            hit.Target.Status.InflictPoison(AmountA, stacks: false);
    }
}
