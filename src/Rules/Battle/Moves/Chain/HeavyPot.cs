using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>As heavy as its owner's Defence.</summary>
public sealed class HeavyPot(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Bearer.Defence);
}
