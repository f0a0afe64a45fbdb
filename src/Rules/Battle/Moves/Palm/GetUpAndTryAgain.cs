/*
 * Rolls once at the start against the bearer's missing health; a failed roll ends the chain after
 * one blow but costs the target Defence.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The worse its owner looks, the likelier he strikes again.</summary>
public class GetUpAndTryAgain(Skill skill) : ActionSkill(skill)
{
    protected override int LongestChain => Bearer.LostHp > 0 ? ChainCount + 1 : 1;

    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.AttackValue);

    public override void OnBegin()
    {
        // At an HpRatio of 0.3 the limit is 0.7, so about seven rolls in ten keep the chain.
        if (Battle.Random.NextFloat() < 1 - Bearer.HpRatio)
            return;

        ChainLeft = 0;
        Target.AddDefence(-Share(FractionB, Target.Defence));
    }
}
