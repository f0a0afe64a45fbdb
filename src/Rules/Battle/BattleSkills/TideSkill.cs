using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Hits harder in odd rounds and is hit more softly in even ones, more so with every round.</summary>
public sealed class TideSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        return IsOddRound ? damage + (Battle.RoundOfFight * AmountA) : damage;
    }

    public override int AdjustDamageTaken(Hit hit, int damage)
    {
        if (damage < 1)
            return 0;

        return IsOddRound ? damage : Math.Max(damage - (Battle.RoundOfFight * AmountA), 0);
    }
}
