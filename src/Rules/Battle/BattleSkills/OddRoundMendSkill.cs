using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Mends everyone on its side at the end of its turn, in odd rounds.</summary>
public sealed class OddRoundMendSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnEnd()
    {
        if (Bearer.IsDown || !IsOddRound)
            return;

        foreach (var ally in Allies)
            ally.ChangeHp((int)MathF.Round(FractionA * ally.LostHp));

        ShowName();
    }
}
