using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A share of the foe's own Attack strikes along.</summary>
public sealed class ExactChange(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, unit.Attack);
}
