using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>In even rounds there is a second beat, and nobody is ready for it.</summary>
public sealed class SecondBeat(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => AmountA * ((Battle.RoundOfFight % 10) + 5);

    public override void OnBegin()
    {
        if (IsOddRound)
            ChainLeft = 0;
    }

    public override void BeforeHit(BattleUnit unit)
    {
        if (!IsOddRound && ChainLeft < 1)
            Action.HitMode = HitMode.Pierced;
    }
}
