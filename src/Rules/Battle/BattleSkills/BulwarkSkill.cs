/*
 * Weakens and exposes foes at the bearer's turn start, while losses outside its turn raise
 * ActionCounter, which AdjustDamageTaken then subtracts from blows that have an attacker.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Weakens all foes at its bearer's turn. Every loss between two such turns builds a wall against the next.</summary>
public sealed class BulwarkSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        if (Enemies.Count == 0)
            return;

        foreach (var enemy in Enemies)
        {
            enemy.Status.InflictWeakness(AmountA, stacks: true);
            enemy.Status.InflictExposure(AmountA, stacks: true);
        }

        ShowName();
    }

    public override int FilterHpChange(int amount)
    {
        if (amount >= 0)
            return amount;

        if (!IsBearersTurn)
        {
            // Grows by the bearer's attack value, not by the wound, which itself passes in full.
            ActionCounter += (int)(FractionA * Bearer.AttackValue);
            return amount;
        }

        if (!Rolls(Chance))
            return amount;

        // A loss of 20 becomes a gain of 20; being positive, it passes the first check if filtered
        // again.
        Bearer.ChangeHp(-amount, skill: this);
        return 0;
    }

    public override int AdjustDamageTaken(Hit hit, int damage) =>
        hit.Attacker is null ? damage : Math.Max(damage - ActionCounter, 0);
}
