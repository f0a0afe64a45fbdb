using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>As heavy as its owner's Defence.</summary>
public sealed class HeavyPot(Skill skill) : ActionSkill(skill)
{
    public override void BeforeHit(BattleUnit unit) => Action.BonusDamage = Share(FractionA, Bearer.Defence);
}
