/*
 * Turns a share of all enemies' Spirit into the opening bonus and takes that share from each: 40
 * and 60 at a tenth give 4 + 6 = 10.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Breathes the foes' Spirit in, and gives it back to each of them.</summary>
public sealed class KilnBreathesIn(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => true;

    public override int OpeningBonus(BattleUnit target) => Enemies.Sum(BreathOf);

    public override void OnBegin()
    {
        foreach (var enemy in Enemies)
            enemy.AddSpirit(-BreathOf(enemy));
    }

    public override int Strike()
    {
        var damage = base.Strike();
        // These extra hits grow with each enemy's Weakness and aren't part of the returned damage.
        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, enemy.Status.Weakness.Strength * AmountA, HitMode.Pierced, skill: this, critical: Action.IsCritical);

        return damage;
    }

    private int BreathOf(BattleUnit enemy) => Share(FractionA, enemy.Spirit);
}
