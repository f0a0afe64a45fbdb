using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>What a unit has with it in a battle.</summary>
internal static class BattleGear
{
    /// <summary>The hero fights from his own bag; what others use up, they have again the next time.</summary>
    public static List<Item> For(BattleUnit fighter)
    {
        var (unit, realm) = (fighter.Unit, fighter.Battle.Realm);
        if (fighter.Battle.Script?.GearFor(unit) is { } lent)
            return lent;

        if (unit.IsHero)
            return unit.Inventory.Bag;

        new LootRules(realm.Catalogues.Items, realm.Progress.Lineage.RunCount, realm.Random).FillLoot(unit);
        return [.. unit.Inventory.Bag.Select(item => item.Copy(item.Count))];
    }
}
