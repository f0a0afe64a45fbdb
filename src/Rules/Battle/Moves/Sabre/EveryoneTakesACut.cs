/*
 * Passes a shrinking share of the wound on to the other units around the one struck: allies of the
 * bearer are healed by it, the rest are hit.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The wound goes round from neighbour to neighbour, smaller each time.</summary>
public sealed class EveryoneTakesACut(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendAccuracy(Bearer.Agility / AmountB * AmountA);

    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Agility);

    public override void AfterDamage(BattleUnit unit, int damage)
    {
        foreach (var other in Battle.Targets.OthersByDistance(unit))
        {
            // With PercentB 30 and a tally starting at 0, the shares are 0.7, 0.4 and 0.1; the
            // fourth is below zero and ends the round.
            ActionTally += PercentB;
            var cut = Share(1 - (ActionTally / 100f), damage);
            if (cut < 1)
                return;

            if (other.IsAllyOf(Bearer))
                other.ChangeHp(cut);
            else
                other.TakeHit(Bearer, cut, source: HitSource.Splash, skill: this, critical: Action.IsCritical);
        }
    }
}
