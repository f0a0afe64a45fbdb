using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Exposes all foes at its bearer's turn and heals it by the worst exposure on the field.</summary>
public sealed class ExposureAuraSkill(Skill skill) : BattleSkill(skill)
{
    public override void OnOwnTurnStart()
    {
        foreach (var enemy in Enemies)
            enemy.Status.InflictExposure(AmountA, stacks: false);

        var worst = Battle.Units.Max(unit => unit.Status.Exposure.Strength);
        if (worst < 1)
            return;

        Bearer.ChangeHp(AmountB * worst);
        ShowName();
    }

    /// <summary>The healthier it is, the less it feels.</summary>
    public override int AdjustDamageTaken(Hit hit, int damage) =>
        hit.Attacker is null ? damage : (int)((1 - (Bearer.HpRatio * FractionA)) * damage);
}
