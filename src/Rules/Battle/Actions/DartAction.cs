/*
 * Resolves one thrown weapon's hit, with the weapon's effect choosing the ailment, the hit mode
 * and whether the owner's attack counts. RangedAction flies the missile and then has Hit called;
 * Hit takes its number from ForceOn, hands it to TakeHit and passes ailments through Leave.
 */
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Dart: small things thrown hard. They hit as hard as the struck one is strong, and leave something behind.</summary>
public sealed class DartAction(BattleUnit owner) : RangedAction(owner, FightingStyle.Dart)
{
    protected override string? Thrown => Weapon.Id;

    private ThrownWeapon Weapon => (ThrownWeapon)Owner.Weapon!;

    internal override string? Promise => Weapon.Effect switch
    {
        ThrownEffect.Hobble => Leaves(StatusKind.Cripple),
        ThrownEffect.Exposure => Leaves(StatusKind.Exposure),
        ThrownEffect.Poison => Leaves(StatusKind.Poison),
        ThrownEffect.Weakness => Leaves(StatusKind.Weakness),
        _ => null,
    };

    public override int Hit(BattleUnit unit)
    {
        // Force is worked out before any ailment lands, so an ailment left by this hit can't
        // change it.
        var (force, mode) = (ForceOn(unit), Weapon.Effect == ThrownEffect.Exposure ? HitMode.Pierced : HitMode.Normal);
        if (Weapon.Effect == ThrownEffect.Hobble)
            Leave(unit.Status.InflictCripple);
        else if (Weapon.Effect == ThrownEffect.Exposure)
            Leave(unit.Status.InflictExposure);
        else if (Weapon.Effect == ThrownEffect.Poison)
            Leave(unit.Status.InflictPoison);

        var damage = unit.TakeHit(Owner, force, mode, HitSource.Ranged, Move);
        // Unlike the other three ailments, weakness comes after TakeHit, so this hit is settled
        // without it.
        if (Weapon.Effect == ThrownEffect.Weakness)
            Leave(unit.Status.InflictWeakness);

        if (damage > 0)
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));

        return damage;
    }

    private int ForceOn(BattleUnit unit)
    {
        var arm = Weapon.Effect == ThrownEffect.Plain ? Owner.Attack : 0;
        // Both parts are cut to whole numbers separately: (101 + 10 + 0) * 0.5 gives 55, 0.25 of
        // 302 Hp gives 75, together 130.
        return (int)((unit.BestAttribute + TraitDamage + arm) * Move.FlightFactor) + (int)(Weapon.HitPointShare * unit.Hp);
    }

    private void Leave(Action<int, bool> inflict)
    {
        inflict(Weapon.Dose, false);
        inflict(1, true);
    }

    private string Leaves(StatusKind ailment) => string.Format(ForecastTexts.Dart, ailment.Name, Weapon.FirstDose);
}
