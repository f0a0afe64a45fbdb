using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Even a miss leaves the foe up to his knees.</summary>
public sealed class CootInTheMud(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, Math.Abs(unit.Defence - Bearer.Defence));

    public override void BeforeHit(BattleUnit unit) => unit.Status.InflictCripple(AmountA);
}
