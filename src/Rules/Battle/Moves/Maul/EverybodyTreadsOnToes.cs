using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The fuller the field, the worse.</summary>
public sealed class EverybodyTreadsOnToes(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.BonusDamage = Share(FractionA, Battle.Units.Count * Bearer.AttackValue);

    public override int Strike() => StrikeAll();

    public override void AfterDamage(BattleUnit unit, int damage) => unit.Status.InflictCripple(AmountA);
}
