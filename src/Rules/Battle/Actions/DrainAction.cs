/*
 * Moves defence from the struck unit to the owner before the blow, then strikes and may weaken.
 */
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>Chain: takes the foe's defence and wears it, and now and then leaves him weak.</summary>
public sealed class DrainAction(BattleUnit owner) : CloseAction(owner, ActionKind.Drain)
{
    public override int Hit(BattleUnit unit)
    {
        // Only the share is cut: 5 + (int)(0.25 * 50) is 17, lost by one and gained by the other.
        var clay = Weapon.Power2 + (int)(Weapon.Ratio * Owner.BaseDefence);
        unit.AddDefence(-clay);
        Owner.AddDefence(clay);

        Move.BeforeHit(unit);
        var damage = Blow(unit);
        if (damage > 0)
            Move.AfterDamage(unit, damage);
        // A blow without damage gets no roll unless the move has GripsAnyway.
        if ((damage > 0 || Move.GripsAnyway) && Rolls(Weapon.Chance))
            Weaken(unit);

        Move.AfterHit(unit, damage);
        return damage;
    }

    private void Weaken(BattleUnit unit)
    {
        Battle.Tell(new BattleEvent.EffectShown(unit, BattleEffect.Weakened));
        unit.Status.InflictWeakness(Weapon.Power);
        Move.OnWeakened();
    }
}
