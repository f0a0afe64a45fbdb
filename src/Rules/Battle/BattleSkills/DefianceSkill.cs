using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Now and then a wound is cut down to the bearer's defence, and the rest turns into strength.</summary>
public sealed class DefianceSkill(Skill skill) : BattleSkill(skill)
{
    public override int FilterHpChange(int amount)
    {
        var defence = Bearer.Defence;
        if (-amount <= defence || !Rolls(Chance))
            return amount;

        ShowNotice(Bearer, BattleSkillTexts.Defied);
        var gain = (int)(FractionA * (-amount - defence));
        if (Battle.Random.Next(2) == 0)
            Bearer.AddAttack(gain);
        else
            Bearer.AddAgility(gain);

        return -defence;
    }
}
