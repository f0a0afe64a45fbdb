using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The worse its owner looks, the likelier he strikes again.</summary>
public sealed class GetUpAndTryAgain(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        Action.BonusDamage = Share(FractionA, Bearer.AttackValue);
        if (Battle.Random.NextFloat() < 1 - Bearer.HpRatio)
            return;

        ChainLeft = 0;
        Target.AddDefence(-Share(FractionB, Target.Defence));
    }
}
