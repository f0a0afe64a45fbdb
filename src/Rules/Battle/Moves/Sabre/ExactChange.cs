using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Gives the foe his own Attack back.</summary>
public sealed class ExactChange(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, unit.Attack);
}
