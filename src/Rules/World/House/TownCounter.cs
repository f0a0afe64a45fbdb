using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>One counter of a town, as the hero stands before it.</summary>
public sealed class TownCounter(Realm realm, Place town, ShopCounter counter)
{
    private const int MostAtOnce = 50;

    /// <summary>What lies there, with the pieces that come in one packet.</summary>
    public IReadOnlyList<Portion> Goods => town.Counters[counter];

    /// <summary>Materials are weighed against iron.</summary>
    public Stock Currency => counter == ShopCounter.Materials ? Stock.Iron : Stock.Silver;

    /// <summary>Of one packet.</summary>
    public int Price(Portion good) => ItemOf(good).Price * good.Count * (counter == ShopCounter.Dear ? 2 : 1);

    public string NameOf(Portion good) =>
        good.Count > 1 ? string.Format(HouseTexts.RecipePart, good.Count, ItemOf(good).Name) : ItemOf(good).Name;

    /// <summary>Asks how many packets, and sells them.</summary>
    public void Buy(Portion good) => realm.Prompts.PickQuantity(
        string.Format(HouseTexts.BuyHowMany, NameOf(good), Price(good), Words.NameOf(Currency)),
        MostAtOnce,
        packets =>
        {
            if (realm.Pay(new Portion(Currency, Price(good) * packets)))
                realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, good.ItemId!, good.Count * packets);
        });

    private Item ItemOf(Portion good) => realm.Catalogues.Items.Find(good.ItemId!)!;
}
