using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Dart: small things thrown hard. They hit as hard as the struck one is strong, and leave something behind.</summary>
public sealed class DartAction(BattleUnit owner) : RangedAction(owner, FightingStyle.Dart)
{
    protected override string? Thrown => Weapon.Id;

    private ThrownWeapon Weapon => (ThrownWeapon)Owner.Weapon!;

    internal override HitMode UsualMode => Weapon.Effect == ThrownEffect.Exposure ? HitMode.Pierced : HitMode.Normal;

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
        var force = ForceOn(unit, Move, TraitDamage);
        if (Weapon.Effect == ThrownEffect.Hobble)
            Leave(unit.Status.InflictCripple);
        else if (Weapon.Effect == ThrownEffect.Exposure)
            Leave(unit.Status.InflictExposure);
        else if (Weapon.Effect == ThrownEffect.Poison)
            Leave(unit.Status.InflictPoison);

        var damage = unit.TakeHit(Owner, force, UsualMode, HitSource.Ranged, Move);
        if (Weapon.Effect == ThrownEffect.Weakness)
            Leave(unit.Status.InflictWeakness);

        if (damage > 0)
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));

        return damage;
    }

    internal override float Leverage(BattleUnit unit) =>
        Weapon.Effect == ThrownEffect.Exposure ? (1 + unit.Status.ExposureAfter(Weapon.Dose + 1)) / (1 + unit.Status.ExposureStrength) : 1;

    internal override int ForceOn(BattleUnit unit, ActionSkill move, int bonus)
    {
        var arm = Weapon.Effect == ThrownEffect.Plain ? Owner.Attack : 0;
        return (int)((unit.BestAttribute + bonus + arm) * move.FlightFactor) + (int)(Weapon.HitPointShare * unit.Hp);
    }

    private void Leave(Action<int, bool> inflict)
    {
        inflict(Weapon.Dose, false);
        inflict(1, true);
    }

    private string Leaves(StatusKind ailment) => string.Format(ForecastTexts.Dart, ailment.Name, Weapon.Dose);
}
