using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Nobody's temper or habits are up in time for it.</summary>
public sealed class SwansDoNotKnock(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionA, unit.AttributeSum);

    public override void BeforeHit(BattleUnit unit)
    {
        Action.HitMode = HitMode.Pierced;
        if (Battle.Random.NextFloat() < Bearer.BaseAgility / (2f * Math.Max(1, unit.BaseAgility)))
            SlotRule = SlotRule.PassesBoth;
    }
}
