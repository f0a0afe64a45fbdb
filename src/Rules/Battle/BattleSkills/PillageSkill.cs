/*
 * When its bearer wounds a hero outside a rehearsal, it may move a random amount out of the
 * realm's stocks; Loot says which stock and can be overridden.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Battle;

/// <summary>A wounded hero may lose grain besides. Nobody else carries any, and nobody on the journey.</summary>
public class PillageSkill(Skill skill) : BattleSkill(skill)
{
    protected virtual Stock Loot => Stock.Grain;

    public override void AfterDamageDealt(Hit hit, int damage)
    {
        if (!hit.Target.IsHero || Battle is not { Rehearsal: null, Script.IsApart: false } || !Rolls(Chance))
            return;

        var stocks = Battle.Realm.Progress.Stocks;
        // Read just once: an override may roll at each read, and check, removal and report must
        // mean the same stock.
        var loot = Loot;
        // The + 1 lets AmountB itself come up; 7 rolled with 4 in store takes 4.
        var taken = Math.Min(Battle.Random.Next(AmountA, AmountB + 1), stocks[loot]);
        if (taken < 1)
            return;

        stocks.Add(loot, -taken);
        Battle.Scroll.NotePlunder(loot, taken);
        Battle.Tell(new BattleEvent.Stolen(Bearer, new Portion(loot, taken)));
    }
}
