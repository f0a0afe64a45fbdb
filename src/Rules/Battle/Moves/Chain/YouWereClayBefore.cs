/*
 * Feeds a FractionB share of the target's four summed attribute shares into the opening bonus,
 * while OnBegin takes those FractionA shares from the target itself.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes a part of one foe and throws it at all of them.</summary>
public sealed class YouWereClayBefore(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(
        FractionB,
        Share(FractionA, target.Attack) + Share(FractionA, target.Defence) + Share(FractionA, target.Agility) + Share(FractionA, target.Spirit));

    public override void OnBegin()
    {
        // Each cut is the same term that OpeningBonus sums, so change the two together.
        Target.AddAttack(-Share(FractionA, Target.Attack));
        Target.AddDefence(-Share(FractionA, Target.Defence));
        Target.AddAgility(-Share(FractionA, Target.Agility));
        Target.AddSpirit(-Share(FractionA, Target.Spirit));
    }

    public override bool StrikesAll => true;
}
