using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Around every foe, again and again, harder where something ails them.</summary>
public sealed class TheyAreStillDancing(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin() => Action.LendPenetration(Share(FractionA, Bearer.BaseSpirit));

    public override int Strike() => StrikeAll();

    public override void BeforeHit(BattleUnit unit)
    {
        unit.Status.InflictCripple(AmountA);
        Action.BonusDamage = AmountC * unit.Status.NegativeTotal;
    }
}
