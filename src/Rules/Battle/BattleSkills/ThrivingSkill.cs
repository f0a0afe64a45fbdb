using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Some of what heals its bearer turns into strength.</summary>
public sealed class ThrivingSkill(Skill skill) : BattleSkill(skill)
{
    public override int FilterHpChange(int amount)
    {
        if (amount > 0 && Rolls(Chance))
            Bearer.AddAttack((int)(FractionA * amount));

        return amount;
    }
}
