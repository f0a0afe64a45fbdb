/*
 * At its bearer's turn start, rolls against the bearer's health and, on success, puts one randomly
 * chosen ailment on each foe.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Gives all foes the same ailment, more often while its bearer is well.</summary>
public sealed class RandomAfflictionSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        // The roll must come in under 70 at full health, and under 35 at half.
        if (Bearer.HpRatio * 70 <= Battle.Random.Percent())
            return;

        // Drawn before the loop, so that the foes share one result.
        var ailment = Battle.Random.Next(3);
        foreach (var enemy in Enemies)
        {
            if (ailment == 0)
                enemy.Status.InflictWeakness(AmountA, stacks: false);
            else if (ailment == 1)
                enemy.Status.InflictCripple(AmountA, stacks: false);
            else
                enemy.Status.InflictConfusion(AmountA, stacks: false);
        }

        ShowName();
    }
}
