using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Weakens all foes at its bearer's turn and hardens it by the worst weakness on the field.</summary>
public sealed class WitheringAuraSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        foreach (var enemy in Enemies)
            enemy.Status.InflictWeakness(AmountA, stacks: false);

        var worst = Battle.Units.Max(unit => unit.Status.Weakness.Strength);
        if (worst < 1)
            return;

        Bearer.AddDefence(AmountB * worst);
        ShowName();
    }

    /// <summary>The more it has lost, the less it feels.</summary>
    public override int AdjustDamageTaken(Hit hit, int damage) =>
        hit.Attacker is null ? damage : (int)((1 - ((1 - Bearer.HpRatio) * FractionA)) * damage);
}
