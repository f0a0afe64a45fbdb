using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Lost health drives the bearer's blows and dulls those against it.</summary>
public sealed class LastStandSkill(Skill skill) : BattleSkill(skill)
{
    public override int AdjustDamageDealt(Hit hit, int damage) =>
        damage < 1 ? 0 : damage + (int)(FractionA * Bearer.LostHp);

    /// <summary>Something always gets through: a hundredth of the blow, rounded down.</summary>
    public override int AdjustDamageTaken(Hit hit, int damage) =>
        Math.Max(damage - (int)(FractionB * Bearer.LostHp), (damage - 1) / 100);
}
