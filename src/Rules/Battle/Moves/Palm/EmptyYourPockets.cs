/*
 * Queues the close-kind weapons the bearer carries and spends one on each strike. OnBegin fills
 * the queue and sizes the chain to it, and FindNext picks a target between strikes. Strike puts
 * the next weapon in the bearer's hand, takes Spirit, sets the bonus and hit mode, and hands over
 * to the method for the weapon's kind. That method lands the blow through Action.Hit and adds the
 * effect of its kind.
 */
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>One strike with each close weapon in the bag, in that weapon's own manner.</summary>
public sealed class EmptyYourPockets(Skill skill) : ActionSkill(skill)
{
    private const float SplashReach = 250;

    private readonly Queue<Weapon> weapons = [];

    public override void OnBegin()
    {
        // The queue outlives a single action, so weapons left from a chain cut short must go
        // first.
        weapons.Clear();
        foreach (var weapon in Bearer.Carried.OfType<Weapon>().Where(weapon => weapon.Style.IsCloseKind()))
            weapons.Enqueue(weapon);

        // The first strike is under way, so 3 weapons leave 2 to follow. With no weapon this is
        // -1, and Strike falls back on the base blow.
        ChainLeft = weapons.Count - 1;
    }

    public override bool FindNext() => TurnToAnyone();

    public override int Strike()
    {
        if (!weapons.TryDequeue(out var weapon))
            return base.Strike();

        Bearer.Weapon = weapon;
        TakeSpirit();
        Action.BonusDamage = Share(FractionA, Target.BaseSpirit + Bearer.BaseSpirit);
        // Written anew on each strike, so a Pierced from the weapon before does not linger.
        Action.HitMode = Rolls(Chance) ? HitMode.Pierced : HitMode.Normal;
        return weapon.Kind switch
        {
            ItemKind.Maul => Swing(weapon),
            ItemKind.Chain => Drag(weapon),
            ItemKind.Fan => Sweep(weapon),
            ItemKind.Lance => Stitch(weapon),
            _ => Action.Hit(Target),
        };
    }

    private void TakeSpirit()
    {
        if (Bearer.Spirit >= Target.Spirit)
            return;

        var spirit = Share(FractionB, Target.Spirit);
        Bearer.AddSpirit(spirit);
        Target.AddSpirit(-spirit);
    }

    private int Swing(Weapon maul)
    {
        // Force and neighbours are settled before the main hit, and ToArray fixes the list, so
        // nothing that hit changes can alter who is splashed or how hard.
        var force = Share(maul.SideShare, Action.BonusDamage + Bearer.AttackValue + Action.TraitDamage);
        var near = Enemies.Where(unit => unit != Target && unit.DistanceTo(Target) < SplashReach).ToArray();
        var damage = Action.Hit(Target);
        foreach (var unit in near)
            damage += unit.TakeHit(Bearer, force, Action.HitMode, HitSource.Splash, this, Action.IsCritical);

        return damage;
    }

    private int Drag(Weapon chain)
    {
        var damage = Action.Hit(Target);
        if (Rolls(chain.Chance))
            Target.Status.InflictWeakness(chain.Weakness);
        else
            Bearer.AddDefence(chain.Weakness);

        return damage;
    }

    private int Sweep(Weapon fan)
    {
        var damage = Action.Hit(Target);
        // A blow that did no damage gets no healing roll.
        if (damage < 1)
            return damage;

        if (Rolls(fan.Chance))
            Bearer.ChangeHp(Share(fan.HealShare, Bearer.MaxHp));

        return damage;
    }

    private int Stitch(Weapon lance)
    {
        // Can only raise the mode: a Pierced already rolled in Strike stays when this roll fails.
        if (Rolls(lance.Chance))
            Action.HitMode = HitMode.Pierced;

        return Action.Hit(Target);
    }
}
