using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Collects what a held place has gathered, and drives out the crowd that has grown back.</summary>
public sealed class PlaceHarvest(Realm realm, WorldMapPlace place)
{
    /// <summary>So many of either have to be there.</summary>
    private const int LeastToCollect = 15;

    private readonly List<string> summary = [];

    private PlaceState State => place.State;

    /// <summary>There is enough for a cart.</summary>
    public static bool IsRipe(PlaceState state) => state is { Defenders: >= LeastToCollect } or { Treasures: >= LeastToCollect };

    public void Offer()
    {
        if (!State.IsHeldBy(realm.Hero.Faction))
        {
            realm.Prompts.Tip(PlaceTexts.NotYours);
            return;
        }

        if (!IsRipe(State))
        {
            realm.Prompts.Tip(string.Format(PlaceTexts.TooEarly, State.Defenders, State.Treasures, LeastToCollect));
            return;
        }

        realm.Prompts.Choose(
            string.Format(PlaceTexts.CollectQuestion, State.Defenders, State.Treasures),
            [PlaceTexts.Collect, PlaceTexts.Leave],
            leave: 1,
            chosen: option =>
            {
                if (option == 0)
                    Collect();

                return true;
            });
    }

    /// <summary>Everything that is there is taken at once. The stocks are emptied first, so that nothing can be paid twice.</summary>
    public void Collect()
    {
        var (treasures, defenders) = (State.Treasures, State.Defenders);
        var loot = PlaceRewards.Draw(place.Row, State, realm.Random);
        State.Treasures = 0;
        State.Defenders = 0;

        realm.Events.HoldCompletions = true;
        try
        {
            if (treasures > 0)
            {
                Pay(Stock.Iron, treasures * Yield() / 4);
                Pay(Stock.Herbs, treasures * Yield() / 4);
            }

            if (defenders > 0)
            {
                Pay(Stock.Grain, treasures * Yield() / 2);
                DriveOut(defenders);
            }

            TakeLoot(loot);
            TellOfPromises();
        }
        finally
        {
            realm.Events.HoldCompletions = false;
        }

        realm.Prompts.Tip(string.Join('\n', summary));
        realm.Messages.Broadcast(new PlacesChanged());
        realm.SaveSoon();
    }

    /// <summary>Grows with the size of the place.</summary>
    private int Yield() => 5 * realm.Random.Next((10 * place.SizeClass) + 5, (30 * place.SizeClass) + 30);

    private void Pay(Stock stock, int amount)
    {
        var portion = new Portion(stock, amount);
        realm.Give(portion);
        summary.Add(realm.Catalogues.Items.TextOf(portion));
    }

    /// <summary>Each kind of the crowd gets its share of the beating, and the hero learns from it.</summary>
    private void DriveOut(int defenders)
    {
        var kinds = place.Row.Crowd;
        var each = kinds.Count == 0 ? 0 : defenders / kinds.Count;
        if (each == 0)
            return;

        var experience = 0;
        foreach (var kind in kinds)
        {
            var unit = realm.Units.Create(kind);
            unit.LevelUpTo(place.Row.CrowdLevel);
            experience += unit.Power * each;
            summary.Add(string.Format(PlaceTexts.DrivenOut, each, unit.DisplayName));
            realm.Events.OfferUnit(place.Id, unit, each);
        }

        realm.GrantExperience(experience);
        summary.Add(string.Format(PlaceTexts.Experience, experience));
        Pay(Stock.Lore, experience / 4);
    }

    /// <summary>What somebody has asked for lies where it was lost. No cart finds it.</summary>
    private void TellOfPromises()
    {
        foreach (var promised in realm.Events.PlacementPool(place.Id).CountBy(id => id))
            summary.Add(string.Format(PlaceTexts.StillLost, realm.Catalogues.Items.TextOf(new Portion(promised.Key, promised.Value))));
    }

    private void TakeLoot(IReadOnlyDictionary<string, int> loot)
    {
        foreach (var (item, count) in loot)
        {
            summary.Add(realm.Catalogues.Items.TextOf(new Portion(item, count)));
            realm.Hero.Inventory.AddById(realm.Catalogues.Items, item, realm.Events.OfferItem(place.Id, item, count));
        }
    }
}
