using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Lives on the difference between the two.</summary>
public sealed class BigJarLittleJar(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Math.Abs(Bearer.MaxHp - unit.MaxHp));
}
