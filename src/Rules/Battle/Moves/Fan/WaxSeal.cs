using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Every wound makes its owner's Defence thicker.</summary>
public sealed class WaxSeal(Skill skill) : ActionSkill(skill)
{
    public override void AfterDamage(BattleUnit unit, int damage) => Bearer.AddDefence(AmountA + Share(FractionA, damage));
}
