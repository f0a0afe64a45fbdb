/*
 * Resolves the hit of a thrown weapon once its missile arrives. The weapon's effect adjusts force
 * or hit mode and leaves its ailment, then TakeHit deals the damage. BlowLanded is told only if
 * some got through.
 */
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Dart: small things thrown hard. They hit as hard as the struck one is strong, and leave something behind.</summary>
public sealed class ThrowAction(BattleUnit owner) : RangedAction(owner, ActionKind.Throw)
{
    protected override string? Thrown => Weapon.Id;

    private ThrownWeapon Weapon => (ThrownWeapon)Owner.Weapon!;

    public override int Hit(BattleUnit unit)
    {
        // Holds for every effect but Plain, which replaces it with a sum that includes the owner's
        // attack.
        var force = (int)((unit.BestAttribute + TraitDamage) * Move.FlightFactor);
        switch (Weapon.Effect)
        {
            case ThrownEffect.Plain:
                force = (int)((unit.BestAttribute + TraitDamage + Owner.Attack) * Move.FlightFactor);
                break;
            case ThrownEffect.Hobble:
                Leave(unit.Status.InflictCripple);
                // The share of current Hp is added after the flight factor, so the factor doesn't
                // scale it: 55 + (int)(0.25 * 302) is 130.
                force += (int)(Weapon.Ratio * unit.Hp);
                break;
            case ThrownEffect.Exposure:
                Leave(unit.Status.InflictExposure);
                HitMode = HitMode.Pierced;
                break;
            case ThrownEffect.Poison:
                Leave(unit.Status.InflictPoison);
                break;
        }

        var damage = unit.TakeHit(Owner, force, HitMode, HitSource.Ranged, Move);
        // Left out of the switch because it must follow TakeHit; inflicted earlier, it would
        // already be on the unit during this hit.
        if (Weapon.Effect == ThrownEffect.Weakness)
            Leave(unit.Status.InflictWeakness);

        if (damage > 0)
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));

        return damage;
    }

    private void Leave(Action<int, bool> inflict)
    {
        // Each ailment is inflicted twice: the weapon's power with false, then 1 with true.
        inflict(Weapon.Power, false);
        inflict(1, true);
    }
}
