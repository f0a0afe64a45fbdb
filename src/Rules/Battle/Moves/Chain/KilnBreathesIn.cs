using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Breathes the foes' Spirit in, and gives it back to each of them.</summary>
public sealed class KilnBreathesIn(Skill skill) : ActionSkill(skill)
{
    public override void OnBegin()
    {
        foreach (var enemy in Enemies)
        {
            var breath = Share(FractionA, enemy.Spirit);
            enemy.AddSpirit(-breath);
            Action.BonusDamage += breath;
        }
    }

    public override int Strike()
    {
        var damage = StrikeAll();
        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, enemy.Status.Weakness.Strength * AmountA, HitMode.Pierced, skill: this, critical: Action.IsCritical);

        return damage;
    }
}
