using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>The more its owner has lost, the better he aims.</summary>
public sealed class LastCoinFliesStraight(Skill skill) : ActionSkill(skill)
{
    public override int? BonusAgainst(BattleUnit unit) => Share(FractionB, Bearer.AttributeSum);

    public override void BeforeHit(BattleUnit unit)
    {
        Action.LendAccuracy(Share(FractionA, Bearer.LostHp));
        Action.HitMode = Bearer.Hp < unit.Hp ? HitMode.Pierced : HitMode.Normal;
    }
}
