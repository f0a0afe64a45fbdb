using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Poisons with every close wound: a new dose, or a little more of the old.</summary>
public sealed class VenomStackSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (hit.Source != HitSource.Close)
            return;

        if (Rolls(Chance))
            hit.Target.Status.InflictPoison(AmountA, stacks: false);
        else
            hit.Target.Status.InflictPoison(AmountB, stacks: true);
    }
}
