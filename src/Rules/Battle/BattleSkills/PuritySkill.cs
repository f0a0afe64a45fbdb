using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Rids its bearer of one ailment each turn; strong breath makes wounds smaller.</summary>
public sealed class PuritySkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        if (Bearer.Status.NegativeTotal < 1)
            return;

        Bearer.Status.ClearRandomNegative();
        ShowName();
    }

    public override int FilterHpChange(int amount)
    {
        if (amount >= 0 || !Rolls(ChanceB))
            return amount;

        ShowNotice(Bearer, Name);
        return Math.Min(amount + (int)(FractionA * Bearer.Spirit), 0);
    }
}
