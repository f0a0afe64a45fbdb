using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A share of its owner's Agility strikes along.</summary>
public sealed class QuickMarch(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Agility);
}
