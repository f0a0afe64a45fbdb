using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Undoes what the foe has put on since the fight began.</summary>
public sealed class UnpickedLining(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Math.Max(0, target.Defence - target.BaseDefence));
}
