/*
 * Strikes the target in full, then each non-ally near it with a weaker blow, and returns the sum.
 * Both kinds of blow go through Prepare, TakeBlow and Settle.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Maul: a blow also lands on whoever stands near.</summary>
public sealed class MaulAction(BattleUnit owner) : CloseAction(owner, FightingStyle.Maul)
{
    private const float Reach = 200;

    public override int Hit(BattleUnit unit)
    {
        var damage = Strike(unit);
        // Nearness is measured from the struck unit, not from the owner, and exactly 200 is too
        // far. The copy keeps the loop valid if a blow changes Battle.Units.
        foreach (var other in Battle.Units.ToArray().Where(other => other != unit && !other.IsAllyOf(Owner) && other.DistanceTo(unit) < Reach))
            damage += StrikeBeside(other);

        return damage;
    }

    private int Strike(BattleUnit unit)
    {
        Prepare(unit);
        var damage = TakeBlow(unit);
        Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style));
        return Settle(unit, damage);
    }

    /// <summary>Weaker, but nobody guards against what was meant for his neighbour.</summary>
    private int StrikeBeside(BattleUnit unit)
    {
        // Stays set from Prepare through Settle, so both run with the mark on; it must be cleared
        // before the next main blow.
        IsSideBlow = true;
        Prepare(unit);
        var damage = TakeBlow(unit, HitSource.Splash, Weapon.SideShare, unblockable: true);
        Battle.Tell(new BattleEvent.BlowLanded(Owner, unit, Style, IsSideBlow: true));
        Settle(unit, damage);
        IsSideBlow = false;
        return damage;
    }
}
