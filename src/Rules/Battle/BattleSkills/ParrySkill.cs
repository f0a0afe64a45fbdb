using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Now and then a wound is smaller by a share of the bearer's attack.</summary>
public sealed class ParrySkill(Skill skill) : BattleSkill(skill)
{
    public override int FilterHpChange(int amount)
    {
        if (amount >= 0 || !Rolls(Chance))
            return amount;

        var left = (int)((FractionA * Bearer.AttackValue) + amount);
        if (Bearer.MaxHp * 0.25f > Bearer.AttackValue)
            Bearer.AddAttack((int)(FractionB * Bearer.BaseAttack));

        ShowNotice(Bearer, Name);
        return Math.Min(left, 0);
    }
}
