using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Large partners fall harder, and turn badly afterwards.</summary>
public sealed class DanceWithTheWardrobe(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, unit.Hp);

    public override void AfterDamage(BattleUnit unit, int damage) => unit.AddAgility(-AmountA);
}
