/*
 * Turns an arrival into one ranged blow, with the move's hooks around it; AfterDamage runs only
 * when damage was done, AfterHit either way.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Bow: strikes from where one stands.</summary>
public sealed class MissileAction(BattleUnit owner) : RangedAction(owner, ActionKind.Missile)
{
    protected override string? Thrown => null;

    public override int Hit(BattleUnit unit)
    {
        Move.BeforeHit(unit);
        // The factor scales the whole sum: 0.5 * (20 + 100 + 11) gives 65.
        var damage = TakeBlow(unit, (int)(Move.FlightFactor * (BonusDamage + Move.BaseDamage + TraitDamage)), HitSource.Ranged);
        if (damage > 0)
        {
            Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));
            Move.AfterDamage(unit, damage);
        }

        Move.AfterHit(unit, damage);
        return damage;
    }
}
