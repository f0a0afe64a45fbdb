using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What lies hidden, what somebody has lost, and what grows there; and how the hero finds it.</summary>
internal sealed class AreaSearch(BattleController battle)
{
    private Realm Realm => battle.Realm;

    /// <summary>The hero comes in, and everything lies somewhere. A tale has nothing to find.</summary>
    public void HideThings()
    {
        if (battle.Data.Kind != BattleKind.Challenge)
            Hide([.. battle.Data.FieldItems]);

        ScatterTaskItems();
    }

    /// <summary>Deals the battle's finds out, a handful an area, until none is left that can lie anywhere.</summary>
    private void Hide(List<Item> finds)
    {
        var total = finds.Count;
        finds.RemoveAll(item => !battle.Areas.Any(area => area.Hides(item)));
        while (finds.Count > 0)
        {
            foreach (var area in battle.Areas)
                area.HideSome(finds, total, battle.Random);
        }
    }

    /// <summary>Things that running tasks look for, wherever one can look.</summary>
    public void ScatterTaskItems()
    {
        foreach (var area in battle.Areas)
            area.TaskItems.Clear();

        var searchable = battle.Areas.Where(area => area.CanBeSearched).ToArray();
        foreach (var id in Realm.Events.PlacementPool(battle.Data.PlaceId))
            battle.Random.Pick(searchable)?.TaskItems.Add(id);
    }

    /// <summary>Whether it makes sense to look: something lies hidden, or somebody has lost it here.</summary>
    public bool IsWorthwhile(BattleArea area) => CountIn(area) > 0;

    public int CountIn(BattleArea area) => area.CanBeSearched ? area.HiddenItems.Count + LostIn(area).Count() : 0;

    public void Search(BattleArea area)
    {
        if (area.HiddenItems is [.., var find])
        {
            area.HiddenItems.Remove(find);
            if (battle.Data.State.IsOrdinary)
                battle.Data.State.AddTreasures(-1);

            battle.Tell(new BattleEvent.Found(new Portion(find.Id, 1)));
            if (!WasWanted(find.Id))
            {
                Realm.Hero.Inventory.Add(find);
                battle.Log(string.Format(BattleTexts.Found, find.Name));
            }

            LookForResources(area);
        }
        else if (Realm.Random.Pick([.. LostIn(area)]) is { } lost && WasWanted(lost))
        {
            area.TaskItems.Remove(lost);
            battle.Tell(new BattleEvent.Found(new Portion(lost, 1)));
            LookForResources(area);
        }
        else
        {
            var remark = Realm.Wording.OneOf(BattleTexts.FoundNothing);
            battle.Tell(new BattleEvent.FoundNothing(remark));
            battle.Log(remark);
        }
    }

    /// <summary>Nobody looks for what a finished task has left here.</summary>
    private IEnumerable<string> LostIn(BattleArea area) => area.TaskItems.Where(id => Realm.Events.TaskFor(id, battle.Data.PlaceId) is not null);

    /// <summary>Somebody has asked for it, and has it now.</summary>
    private bool WasWanted(string id)
    {
        var task = Realm.Events.TaskFor(id, battle.Data.PlaceId);
        if (Realm.Events.OfferItem(battle.Data.PlaceId, id, 1) > 0)
            return false;

        battle.Log(string.Format(BattleTexts.FoundForATask, Realm.Catalogues.Items.Find(id)!.Name, EventWords.TitleOf(task!)));
        return true;
    }

    /// <summary>Every other time there is something for the stores as well.</summary>
    private void LookForResources(BattleArea area)
    {
        if (area.Ground.Resource is not { } stock || Realm.Random.Percent() > 49)
            return;

        var size = battle.Data.State.SizeClass;
        var amount = Realm.Random.Next((10 * size) + 5, (30 * size) + 30) * 5;
        var held = Realm.Progress.Stocks[stock];
        amount = Realm.Progress.Stocks.Add(stock, amount) - held;
        if (amount == 0)
        {
            battle.Log(stock == Stock.Iron ? BattleTexts.NoRoomForIron : BattleTexts.NoRoomForHerbs);
            return;
        }

        battle.Tell(new BattleEvent.Found(new Portion(stock, amount)));
        battle.Log(string.Format(stock == Stock.Iron ? BattleTexts.FoundIron : BattleTexts.FoundHerbs, amount));
    }
}
