/*
 * Moves defence from the foe to the owner, strikes, and may then weaken the foe. It builds on Blow
 * from CloseAction and calls the move's moments itself, so that the weakening falls between
 * AfterDamage and AfterHit.
 */
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Battle;

/// <summary>Chain: takes the foe's defence and wears it, and now and then leaves him weak.</summary>
public sealed class ChainAction(BattleUnit owner) : CloseAction(owner, FightingStyle.Chain)
{
    internal override string? Promise => string.Format(ForecastTexts.Chain, Clay, Weapon.Weakness, Weapon.Chance);

    /// <summary>
    /// A fixed part plus a share of the owner's base defence, cut to a whole number: 5 and .25 of
    /// 50 give 5 + 12 = 17.
    /// </summary>
    private int Clay => Weapon.DefenceTaken + (int)(Weapon.DefenceShare * Owner.BaseDefence);

    public override int Hit(BattleUnit unit)
    {
        // Taken before the blow is worked out and whatever comes of it; a strike without damage
        // still shifts the defence.
        unit.AddDefence(-Clay);
        Owner.AddDefence(Clay);

        Prepare(unit);
        var damage = Blow(unit);
        if (damage > 0)
            Move.AfterDamage(unit, damage);
        // Luck is asked only once the chain has found hold, through damage or through a move that
        // grips anyway.
        if ((damage > 0 || Move.GripsAnyway) && Rolls(Weapon.Chance))
            Weaken(unit);

        Move.AfterHit(unit, damage);
        return damage;
    }

    private void Weaken(BattleUnit unit)
    {
        Battle.Tell(new BattleEvent.EffectShown(unit, BattleEffect.Weakened));
        unit.Status.InflictWeakness(Weapon.Weakness);
        // The move hears of it last, when the weakness is already in place.
        Move.OnWeakened();
    }
}
