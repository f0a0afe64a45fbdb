using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Each close wound moves agility and health to its bearer, less with every one in the same turn.</summary>
public sealed class DrainTouchSkill(Skill skill) : BattleSkill(skill)
{
    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (hit.Source != HitSource.Close)
            return;

        var left = 1 - (ActionTally / 100f);
        var agility = Math.Max(1, (int)(left * AmountA));
        var health = Math.Max(1, (int)(left * AmountB));
        ActionTally += PercentA;

        Bearer.AddAgility(agility);
        hit.Target.AddAgility(-agility);
        Bearer.ChangeHp(health);
        hit.Target.ChangeHp(-health, Bearer, this);
    }
}
