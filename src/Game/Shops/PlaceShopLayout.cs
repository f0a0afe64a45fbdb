using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The counters of a town: weapons, goods, materials, and good things at twice their price.</summary>
public sealed class PlaceShopLayout : ShopLayout
{
    private readonly TownCounter counter;

    public PlaceShopLayout(MainHub hub, Place town, ShopCounter kind)
        : base(hub, ShopTexts.Buy)
    {
        counter = new TownCounter(hub.Life, town, kind);
        Seal = "menu.shop";
        Footer.Add(new Button(ShopTexts.SellYours, () => hub.Show(new HeroBagLayout(hub, isForSale: true))) { Order = -1, Tip = new HoverTip(ShopTexts.SellYours, ShopTexts.SellYoursTip) });
        Title = kind switch
        {
            ShopCounter.Weapons => ShopTexts.Weapons,
            ShopCounter.Dear => ShopTexts.Dear,
            ShopCounter.Materials => ShopTexts.Materials,
            _ => ShopTexts.Goods,
        };
    }

    protected override IReadOnlyList<Ware> Wares => [.. counter.Goods.Select(WareOf)];

    private Ware WareOf(Portion good) =>
        Ware.Of(Hub, counter.ItemOf(good), counter.NameOf(good), [counter.PriceOf(good)], counter.Refusal(good), () => counter.Buy(good));
}
