using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Grows with every round, and starts over in the tenth.</summary>
public sealed class WaitYourTurn(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        Action.BonusDamage = AmountA * (Battle.Round % 10);
        if (IsOddRound)
            ChainLeft = 0;
    }
}
