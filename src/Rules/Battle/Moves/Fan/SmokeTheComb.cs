using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Doubles the Daze that it finds.</summary>
public sealed class SmokeTheComb(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.BonusDamage = Share(FractionA, Target.Spirit);

    public override void AfterDamage(BattleUnit unit, int damage) =>
        unit.Status.InflictConfusion(unit.Status.Confusion.Strength, stacks: true);
}
