using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Even a miss leaves the foe soaked.</summary>
public sealed class WetFeathers(Skill skill) : ActionSkill(skill)
{
    public override void BeforeHit(BattleUnit unit)
    {
        Action.BonusDamage = Share(FractionA, Math.Abs(unit.Spirit - Bearer.Spirit));
        unit.Status.InflictWeakness(AmountA);
        unit.Status.InflictExposure(AmountA);
    }
}
