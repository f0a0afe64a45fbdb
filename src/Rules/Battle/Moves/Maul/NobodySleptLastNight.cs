/*
 * Weakens foes through a first sweep, then hits all enemies again with a pierced splash sized by
 * the highest Weakness in the battle.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Tires everybody, then strikes by the most tired one.</summary>
public sealed class NobodySleptLastNight(Skill skill) : ActionSkill(skill)
{
    public override bool StrikesAll => true;

    public override int Strike()
    {
        var damage = base.Strike();
        // Read after the sweep so that Weakness from AfterDamage counts. With AmountB 3, a top
        // Strength of 4 makes a splash of 12.
        var tiredness = Battle.Units.Max(unit => unit.Status.Weakness.Strength);
        foreach (var enemy in Enemies)
            enemy.TakeHit(Bearer, AmountB * tiredness, HitMode.Pierced, HitSource.Splash, this, Action.IsCritical);

        // Holds the sweep's damage alone, without the splash.
        return damage;
    }

    public override void AfterDamage(BattleUnit unit, int damage) => unit.Status.InflictWeakness(AmountA);
}
