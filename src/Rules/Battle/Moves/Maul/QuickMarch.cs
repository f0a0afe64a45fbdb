using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Adds the feet to the arms.</summary>
public sealed class QuickMarch(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Bearer.Agility);
}
