using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>One counter of a town: what lies on it and what it costs.</summary>
public sealed class TownCounter(Realm realm, Place town, ShopCounter counter)
{
    /// <summary>Nobody sells more at once.</summary>
    private const int MostAtOnce = 50;

    /// <summary>Goods in their order; a count above one means that they are sold by so many.</summary>
    public IReadOnlyList<Portion> Goods => town.Counters[counter];

    /// <summary>Silver; for materials iron. The good counter asks twice as much, and knows why.</summary>
    public Portion PriceOf(Portion good)
    {
        var price = realm.Catalogues.Items.Find(good.ItemId!)!.Price * good.Count;
        return counter switch
        {
            ShopCounter.Materials => new Portion(Stock.Iron, price),
            ShopCounter.Dear => new Portion(Stock.Silver, price * 2),
            _ => new Portion(Stock.Silver, price),
        };
    }

    /// <summary>What is missing for one of it; none when it can be bought.</summary>
    public string? Refusal(Portion good) => realm.MissingFor(PriceOf(good));

    /// <summary>Asks how many the hero wants, as far as he can pay, and sells them.</summary>
    public void Buy(Portion good, Action? done = null)
    {
        if (Refusal(good) is { } missing)
        {
            realm.Prompts.Tip(missing);
            return;
        }

        var price = PriceOf(good);
        var most = price.Count == 0 ? MostAtOnce : Math.Min(MostAtOnce, realm.Held(price) / price.Count);
        realm.Prompts.PickQuantity(string.Format(TradeTexts.BuyHowMany, realm.Catalogues.Items.TextOf(good), realm.Catalogues.Items.TextOf(price)), most, count =>
        {
            if (!realm.Pay(price.Times(count)))
                return;

            realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, good.ItemId!, good.Count * count);
            realm.SaveSoon();
            done?.Invoke();
        });
    }
}
