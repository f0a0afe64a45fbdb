using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Grows with every round; the second stitch of an even one mends its owner.</summary>
public sealed class EveryOtherStitchMends(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => AmountA * ((Battle.RoundOfFight % 10) + 5);

    public override void OnBegin()
    {
        if (IsOddRound)
            ChainLeft = 0;
    }

    public override void AfterHit(BattleUnit unit, int damage)
    {
        if (!IsOddRound && ChainLeft < 1)
            Bearer.ChangeHp(Share(FractionA, damage));
    }
}
