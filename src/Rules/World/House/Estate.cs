using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The hero's house with its barn, strongbox, forge yard and drying loft, and what it costs to build on.</summary>
public sealed class Estate(Realm realm)
{
    private const float ForgeYardShare = 0.3f;

    private static readonly Stock[] HousePaysWith = [Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];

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
        [.. (store == Stock.Lore ? HousePaysWith : [Stock.Iron]).Select(stock => new Portion(stock, Cost(store)))];

    /// <summary>The store that could not even hold what the builders ask for, and has to grow first.</summary>
    public Stock? TooSmall(Stock store) => PriceOf(store).Where(part => part.Count > Math.Max(realm.Held(part), realm.Progress.Stocks.Cap(part.Stock!.Value))).Select(part => part.Stock).FirstOrDefault();

    /// <summary>What is missing to build on; none when the builders can come.</summary>
    public string? Refusal(Stock store) =>
        TooSmall(store) is { } small ? string.Format(HouseTexts.GrowFirst, StoreInWords(small), Cost(store)) : realm.MissingFor(PriceOf(store));

    /// <summary>Builds a store, or the house itself, one level higher. Asks first where that takes much.</summary>
    public void Raise(Stock store)
    {
        if (!PriceOf(store).Any(realm.IsDear))
        {
            Build(store);
            return;
        }

        var question = store == Stock.Lore ? HouseTexts.RaiseHouse : HouseTexts.RaiseStore;
        realm.Prompts.Confirm(string.Format(question, StoreInWords(store), Cost(store)), () => Build(store));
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
        if (!realm.Pay(PriceOf(store)))
            return;

        realm.Progress.Stocks.RaiseStore(store);
        realm.SaveSoon();
        realm.Prompts.Tip(string.Format(realm.Wording.OneOf(HouseTexts.Built), StoreInWords(store), realm.Progress.Stocks.Cap(store)));
    }
}
