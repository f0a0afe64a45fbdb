/*
 * Sells what one counter of a town has on offer, with a button in the footer that leads to selling
 * at the same counter. A single TownCounter supplies keeper, advice, goods, prices, refusals and
 * the purchase itself, while ShopLayout shows the wares and calls their Take.
 */
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The counters of a town: weapons, goods, materials, and good things at twice their price.</summary>
public sealed class PlaceShopLayout : ShopLayout
{
    private readonly TownCounter counter;

    public PlaceShopLayout(MainHub hub, Place town, ShopCounter kind)
        : this(hub, town, kind, new TownCounter(hub.Life, town, kind))
    {
    }

    /// <summary>
    /// The counter is made beforehand because the base constructor already needs its keeper and
    /// advice. The field is set only after that, so Wares must not be read while the base is being
    /// built.
    /// </summary>
    private PlaceShopLayout(MainHub hub, Place town, ShopCounter kind, TownCounter counter)
        : base(hub, ShopTexts.Buy, counter.Keeper, town.Land, advice: counter.Advice)
    {
        this.counter = counter;
        Footer.Add(new Button(ShopTexts.SellYours, () => hub.Show(new SellingLayout(hub, town, kind))) { Order = -1, Tip = new HoverTip(ShopTexts.SellYours, ShopTexts.SellYoursTip) });
        Title = NameOf(kind);
        Seal = kind switch
        {
            ShopCounter.Weapons => "menu.battle",
            ShopCounter.Dear => "menu.treasure",
            ShopCounter.Materials => "menu.workshop",
            ShopCounter.Goods => "menu.pack",
        };
    }

    protected override IReadOnlyList<Ware> Wares => [.. counter.Goods.Select(WareOf)];

    /// <summary>As it stands on its board.</summary>
    public static string NameOf(ShopCounter counter) => counter switch
    {
        ShopCounter.Weapons => ShopTexts.Weapons,
        ShopCounter.Dear => ShopTexts.Dear,
        ShopCounter.Materials => ShopTexts.Materials,
        ShopCounter.Goods => ShopTexts.Goods,
    };

    /// <summary>
    /// No Key is set, so the name is the key: of two goods with one name, the first would be
    /// bought.
    /// </summary>
    private Ware WareOf(Portion good) =>
        Ware.Of(Hub, counter.ItemOf(good), counter.NameOf(good), [counter.PriceOf(good)], counter.Refusal(good), () => counter.Buy(good));
}
