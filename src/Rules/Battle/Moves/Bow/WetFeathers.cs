/*
 * Takes its bonus from the gap in Spirit, whichever side has more: 30 against 50 counts as 20,
 * like 50 against 30.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Even a miss leaves the foe soaked.</summary>
public sealed class WetFeathers(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Math.Abs(unit.Spirit - Bearer.Spirit));

    public override void BeforeHit(BattleUnit unit)
    {
        unit.Status.InflictWeakness(AmountA);
        unit.Status.InflictExposure(AmountA);
    }
}
