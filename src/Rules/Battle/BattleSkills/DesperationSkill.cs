using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Under a heavy wound it takes hold of a foe, and loses less.</summary>
public sealed class DesperationSkill(Skill skill) : BattleSkill(skill)
{
    public override int FilterHpChange(int amount)
    {
        if (amount >= 0 || FractionB * Bearer.Hp >= -amount)
            return amount;

        ShowNotice(Bearer, BattleSkillTexts.Desperate);
        if (Battle.Targets.PickTarget(Bearer, HitsPerTarget) is { } victim)
            TakeAttributes(victim, AmountA);

        return Math.Min((int)((1 - FractionA) * amount), 0);
    }
}
