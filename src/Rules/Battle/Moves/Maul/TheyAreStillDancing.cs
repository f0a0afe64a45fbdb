using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Around every foe, again and again, harder where something ails them.</summary>
public sealed class TheyAreStillDancing(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendPenetration(Share(FractionA, Bearer.BaseSpirit));

    public override bool StrikesAll => true;

    public override int? BonusAgainst(BattleUnit unit) => AmountC * unit.Status.NegativeTotal;

    protected override int Foretell(BattleUnit target) =>
        (target.Status.NegativeTotal + Math.Max(0, AmountA - target.Status.Cripple.Strength)) * AmountC;

    public override void BeforeHit(BattleUnit unit) => unit.Status.InflictCripple(AmountA);
}
