/*
 * Lands one full blow and then a reduced one on each non-ally close to the struck unit, adding up
 * the damage. Move.BeforeHit runs anew for every unit, ahead of reading Force.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Maul: a blow also lands on whoever stands near.</summary>
public sealed class SplashAction(BattleUnit owner) : CloseAction(owner, ActionKind.Splash)
{
    private const float Reach = 200;

    public override int Hit(BattleUnit unit)
    {
        var damage = Strike(unit);
        // Walks a copy, since units may leave or join the list while blows land.
        foreach (var other in Battle.Units.ToArray())
        {
            if (other != unit && !other.IsAllyOf(Owner) && other.DistanceTo(unit) < Reach)
                damage += StrikeBeside(other);
        }

        return damage;
    }

    private int Strike(BattleUnit unit)
    {
        Move.BeforeHit(unit);
        var damage = TakeBlow(unit, Force);
        Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));
        return Settle(unit, damage);
    }

    /// <summary>Weaker, but nobody guards against what was meant for his neighbour.</summary>
    private int StrikeBeside(BattleUnit unit)
    {
        // Marks the whole side blow, hooks included, and is taken back before the next unit.
        IsSideBlow = true;
        Move.BeforeHit(unit);
        // With a ratio of 0.5 and a force of 131, the neighbour is struck with 65.
        var damage = TakeBlow(unit, (int)(Weapon.Ratio * Force), HitSource.Splash, unblockable: true);
        Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style, IsSideBlow: true));
        Settle(unit, damage);
        IsSideBlow = false;
        return damage;
    }

    /// <summary>
    /// Summed afresh at each read, so bonus damage gathered just before still counts.
    /// </summary>
    private int Force => Move.BaseDamage + BonusDamage + TraitDamage;
}
