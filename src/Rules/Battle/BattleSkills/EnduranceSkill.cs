using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Up to three times between two turns a heavy wound is lightened and hardens its bearer.</summary>
public sealed class EnduranceSkill(Skill skill) : BattleSkill(skill)
{
    private const int TimesATurn = 3;

    public override int FilterHpChange(int amount)
    {
        if (amount >= 0 || ActionCounter >= TimesATurn || -amount <= (int)(FractionA * Bearer.MaxHp) || !Rolls(Chance))
            return amount;

        ActionCounter++;
        ShowNotice(Bearer, Name);
        Bearer.AddDefence((int)(FractionC * -amount));
        return Math.Min((int)((1 - FractionB) * amount), 0);
    }
}
