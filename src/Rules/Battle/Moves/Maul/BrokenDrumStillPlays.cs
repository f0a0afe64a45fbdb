using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The worse its owner looks, the harder, and the likelier it strikes again.</summary>
public sealed class BrokenDrumStillPlays(Skill skill) : ActionSkill(skill)
{
    protected override int LongestChain => Bearer.LostHp > 0 ? ChainCount + 1 : 1;

    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.LostHp);

    public override void OnBegin()
    {
        if (Battle.Random.NextFloat() < 1 - Bearer.HpRatio)
            return;

        ChainLeft = 0;
        Target.AddDefence(-Share(FractionB, Target.Defence));
    }
}
