using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>All against all, with what the smiths have made too many of.</summary>
internal sealed class FreeForAllForm(BattleController battle) : ContestForm(battle)
{
    /// <summary>Whose turn it is to send somebody; the last goes first.</summary>
    private readonly List<BattleSide> queue = [];

    public override GoalKind Goal => GoalKind.FreeForAll;

    public override string Rules => Battle.Realm.IsHeroFounder ? ContestTexts.OpenFreeForAllRules : ContestTexts.FreeForAllRules;

    public override string Victory => ContestTexts.FreeForAllWon;

    public override bool EachFactionForItself => true;

    public override bool KeepsGearOutside => true;

    /// <summary>The hero brings his own, from the bag or from home, and leaves the rest outside. Whoever has none is lent one.</summary>
    public override List<Item>? GearFor(Unit unit)
    {
        var realm = Battle.Realm;
        var weapon = FeaturedWeapon.Of(realm.Progress);
        List<Item> own = unit.IsHero ? [.. unit.Inventory.Bag.Concat(unit.Inventory.Store).Where(item => item.Kind == weapon)] : [];
        return own.Count > 0 ? own : new LootRules(realm.Catalogues.Items, realm.Progress.Lineage.RunCount, realm.Random).LoanFor(unit, weapon);
    }

    public override void Begin() => queue.AddRange(Battle.Sides.Skip(1));

    public override void Deploy()
    {
        for (var i = queue.Count - 1; i >= 0 && Battle.Units.Count < ContestBench.MostOnTheField(BattleKind.FreeForAll); i--)
            queue[i].DeployNext(animate: true);
    }

    /// <summary>Whose fighter fell may send the next one first.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        if (!unit.Side.IsBeaten && queue.Remove(unit.Side))
            queue.Add(unit.Side);
    }
}
