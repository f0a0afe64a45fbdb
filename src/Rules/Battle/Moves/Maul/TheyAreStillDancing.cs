using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Around every foe, again and again, harder where something ails them.</summary>
public sealed class TheyAreStillDancing(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendPenetration(Share(FractionA, Bearer.BaseSpirit));

    public override bool StrikesAll => true;

    public override int? BonusAgainst(BattleUnit unit) => AmountC * unit.Status.NegativeTotal;

    public override void BeforeHit(BattleUnit unit) => unit.Status.InflictCripple(AmountA);
}
