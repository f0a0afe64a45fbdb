using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>What it shoots or throws slows the foe and stings a second time.</summary>
public sealed class CripplingStrikeSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        if (hit.Source == HitSource.Ranged)
        {
            hit.Target.AddAgility(-Battle.Random.Next(0, AmountA + 1));
            hit.Target.TakeHit(Bearer, AmountB, HitMode.Pierced, HitSource.Splash, hit.Skill, cause: Name);
        }

        return damage;
    }
}
