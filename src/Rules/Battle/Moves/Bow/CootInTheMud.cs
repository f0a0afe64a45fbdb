using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Even a miss leaves the foe up to his knees.</summary>
public sealed class CootInTheMud(Skill skill) : ActionSkill(skill)
{
    public override void BeforeHit(BattleUnit unit)
    {
        Action.BonusDamage = Share(FractionA, Math.Abs(unit.Defence - Bearer.Defence));
        unit.Status.InflictCripple(AmountA);
    }
}
