using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Exposes first, then strikes for every point of it.</summary>
public sealed class PrunedToTheKnuckle(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => unit.Status.Exposure.Strength * AmountB;

    public override void BeforeHit(BattleUnit unit) => unit.Status.InflictExposure(AmountA, stacks: true);
}
