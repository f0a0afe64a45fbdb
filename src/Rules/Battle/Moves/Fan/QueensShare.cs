using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Takes from what the foe does best.</summary>
public sealed class QueensShare(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, unit.BestAttribute);

    public override void AfterDamage(BattleUnit unit, int damage) => Bearer.ChangeHp(Action.BonusDamage);
}
