using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The more people there are on the field, the harder.</summary>
public sealed class EverybodyTreadsOnToes(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => Share(FractionA, Battle.Units.Count * Bearer.AttackValue);

    public override bool StrikesAll => true;

    public override void AfterDamage(BattleUnit unit, int damage) => unit.Status.InflictCripple(AmountA);
}
