/*
 * Resolves one strike of the bow, with the move's flight factor on the damage. The blow is told
 * and AfterDamage runs only if it did damage, while AfterHit follows in either case.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Bow: strikes from where one stands.</summary>
public sealed class BowAction(BattleUnit owner) : RangedAction(owner, FightingStyle.Bow)
{
    protected override string? Thrown => null;

    public override int Hit(BattleUnit unit)
    {
        Prepare(unit);
        var damage = TakeBlow(unit, HitSource.Ranged, Move.FlightFactor);
        if (damage > 0)
        {
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));
            Move.AfterDamage(unit, damage);
        }

        Move.AfterHit(unit, damage);
        return damage;
    }
}
