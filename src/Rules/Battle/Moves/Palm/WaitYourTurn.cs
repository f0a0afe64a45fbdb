using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Grows with every round, and starts over in the tenth.</summary>
public sealed class WaitYourTurn(Skill skill) : ActionSkill(skill)
{
    public override int OpeningBonus(BattleUnit target) => AmountA * (Battle.RoundOfFight % 10);

    public override void OnBegin()
    {
        if (IsOddRound)
            ChainLeft = 0;
    }
}
