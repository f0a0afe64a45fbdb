/*
 * Takes attributes from each foe as its turn starts, perhaps confusing it too, and splits heavy
 * blows between its bearer and another target.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes from each foe as its turn begins, and hands heavy blows on.</summary>
public sealed class PlunderSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnTurnStart(BattleUnit starter)
    {
        if (IsAlly(starter))
            return;

        if (Rolls(Chance))
            starter.Status.InflictConfusion(AmountB, stacks: false);

        TakeAttributes(starter, AmountA);
    }

    public override int AdjustDamageTaken(Hit hit, int damage)
    {
        if (hit.Attacker is null)
            return damage;

        if (damage < 1)
            return 0;

        // With FractionB 0.25 and 200 Hp, a blow of 49 stays whole and one of 50 is split.
        // Counters stay whole, so a passed blow isn't passed on again.
        if (hit.Source == HitSource.Counter || FractionB * Bearer.Hp > damage || Battle.Targets.PickTarget(Bearer, HitsPerTarget) is not { } other)
            return damage;

        other.TakeHit(hit.Attacker, (int)(FractionA * damage), source: HitSource.Counter, skill: this);
        return (int)((1 - FractionA) * damage);
    }
}
