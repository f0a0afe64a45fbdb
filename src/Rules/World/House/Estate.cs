using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The hero's house with its barn, strongbox, forge yard and drying loft, and what it costs to build on.</summary>
public sealed class Estate(Realm realm)
{
    private const float ForgeYardShare = 0.3f;

    private static readonly Stock[] Goods = [Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];

    /// <summary>Iron for the next level of a store; for the house, that much of each of the four goods.</summary>
    public int Cost(Stock store)
    {
        var stocks = realm.Progress.Stocks;
        var level = stocks.StoreLevel(store);
        return store switch
        {
            Stock.Lore => (((level * 50) + 50) * level) + 1000,
            Stock.Iron => (int)(stocks.Cap(Stock.Iron) * ForgeYardShare),
            _ => (((level * 100) + 500) * level) + 500,
        };
    }

    public IReadOnlyCollection<Portion> PriceOf(Stock store) =>
        [.. (store == Stock.Lore ? Goods : [Stock.Iron]).Select(stock => new Portion(stock, Cost(store)))];

    /// <summary>The store that could not even hold what the builders ask for, and has to grow first.</summary>
    public Stock? TooSmall(Stock store) => PriceOf(store).Where(part => part.Count > Math.Max(realm.Held(part), realm.Progress.Stocks.Cap(part.Stock!.Value))).Select(part => part.Stock).FirstOrDefault();

    /// <summary>What is missing to build on; none when the builders can come.</summary>
    public string? Refusal(Stock store) =>
        TooSmall(store) is { } small ? string.Format(HouseTexts.GrowFirst, StoreInWords(small), Cost(store)) : realm.MissingFor(PriceOf(store));

    /// <summary>Asks, and builds a store, or the house itself, one level higher.</summary>
    public void Raise(Stock store)
    {
        var question = store == Stock.Lore ? HouseTexts.RaiseHouse : HouseTexts.RaiseStore;
        realm.AskToPay(string.Format(question, StoreInWords(store), Cost(store)), PriceOf(store), () => Build(store));
    }

    /// <summary>
    /// Says once how much the stores will turn away at the next dusk, and takes it back when that is no longer so. Of each further store a badge tells.
    /// Of lore one has more than fits from the first day on, and learns to spend it.
    /// </summary>
    public void Foresee()
    {
        var told = realm.Progress.Milestones.StoresFilled;
        var lost = Goods.Select(stock => new Portion(stock, LostAtDusk(stock))).Where(part => part.Count > 0).ToList();
        if (lost.Count == 0)
            realm.Progress.Notices[NoticeSlot.Stores] = false;

        var unread = realm.Progress.Untold.Find(news => news.Stores is not null);
        var due = lost.Where(part => !told.Contains(part.Stock!.Value) || unread?.Stores!.Contains(part.Stock.Value) == true).ToList();
        var text = due.Count == 0 ? null : string.Format(HouseTexts.StoresFull, TextList.Join([.. due.Select(realm.Catalogues.Items.TextOf)]));
        if (text == unread?.Text)
            return;

        if (unread is not null)
        {
            realm.Progress.Untold.Remove(unread);
            told.ExceptWith(unread.Stores!);
        }

        if (text is null)
            return;

        // Whoever has read it once knows what the badge means.
        Stock[] stores = [.. due.Select(part => part.Stock!.Value)];
        if (told.Count == 0)
            realm.Tell(new News(text) { Badge = NoticeSlot.Stores, Stores = stores });
        else
            realm.Progress.Notices[NoticeSlot.Stores] = true;

        told.UnionWith(stores);
    }

    /// <summary>"Barn", "Strongbox", "Forge Yard", "Drying Loft", "House".</summary>
    public static string StoreName(Stock store) => store switch
    {
        Stock.Grain => HouseTexts.Barn,
        Stock.Silver => HouseTexts.Strongbox,
        Stock.Iron => HouseTexts.ForgeYard,
        Stock.Herbs => HouseTexts.DryingLoft,
        _ => HouseTexts.House,
    };

    /// <summary>"barn", within a sentence.</summary>
    public static string StoreInWords(Stock store) => StoreName(store).ToLowerInvariant();

    private void Build(Stock store)
    {
        realm.Progress.Stocks.RaiseStore(store);
        realm.SaveSoon();
        realm.Mention(string.Format(HouseTexts.Built, StoreInWords(store), realm.Progress.Stocks.Cap(store)));
    }

    private int LostAtDusk(Stock stock)
    {
        // Whoever has just been given grain to train with is about to spend it.
        if (stock == Stock.Grain && realm.Events.StoryWants(Deed.Trained))
            return 0;

        var (stocks, income) = (realm.Progress.Stocks, realm.Events.Income(stock));
        return Math.Clamp(stocks[stock] + income - stocks.Cap(stock), 0, income);
    }
}
