using Mistvale.Core;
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

    public override TaskKind Goal => TaskKind.FreeForAll;

    public override string Welcome => ContestTexts.FreeForAllWelcome;

    public override string Victory => ContestTexts.FreeForAllWon;

    public override bool EachFactionForItself => true;

    public override List<Item>? GearFor(Unit unit)
    {
        if (unit.IsHero)
            return null;

        var realm = Battle.Realm;
        return new LootRules(realm.Catalogues.Items, realm.Progress.Lineage.RunCount, realm.Random)
            .LoanFor(unit, FeaturedWeapon.Of(realm.Progress));
    }

    public override void Begin() => queue.AddRange(Battle.Sides.Skip(1));

    public override void Deploy()
    {
        for (var i = queue.Count - 1; i >= 0 && Battle.Units.Count < GameConstants.FieldLimit; i--)
            queue[i].DeployNext(animate: true);
    }

    /// <summary>Whose fighter fell may send the next one first.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        if (!unit.Side.IsBeaten && queue.Remove(unit.Side))
            queue.Add(unit.Side);
    }
}
