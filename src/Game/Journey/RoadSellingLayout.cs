/*
 * Lists what the party can sell and pays for it in the silver of the house. The list is put
 * together from the party's inventory whenever it is asked for, while PartyPack sets the prices,
 * gives the reasons against a sale and carries it out, with Refresh handed along.
 */
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Somebody by the road who pays for what the party can spare. The silver goes home to the valley.</summary>
public sealed class RoadSellingLayout : ShopLayout
{
    private readonly PartyPack pack;

    public RoadSellingLayout(MainHub hub)
        : base(hub, BagTexts.Sell, "unit.baker-crust", hub.Life.Party.LandHere)
    {
        pack = new PartyPack(hub.Life.Party);
        Seal = "menu.pack";
        Title = ShopTexts.SellYours;
        WhenEmpty = PartyScreenTexts.NothingToSell;
    }

    private Inventory Bags => Life.Party.Team.Inventory;

    /// <summary>
    /// Goes through bag, store and materials in that order, and leaves out whatever has a price of
    /// 0.
    /// </summary>
    protected override IReadOnlyList<Ware> Wares => [.. Bags.Bag.Concat(Bags.Store).Concat(Bags.Materials).Where(item => PartyPack.SalePriceOf(item) > 0).Select(WareOf)];

    /// <summary>
    /// The key is the item itself and not its Id, unlike at the peddler's, where equal goods are
    /// gathered into one row.
    /// </summary>
    private Ware WareOf(Item item) =>
        new(Icons.Of(item), item.Name, PartyPack.UseOf(item), () => SheetOf(item), [], pack.SellRefusal(item), () => pack.Sell(item, Refresh))
        {
            Purse = new("resource.silver", PartyPack.SalePriceOf(item), Life.Progress.Stocks.Silver) { IsReceived = true },
            Key = item,
            Held = item.Count,
            Strength = RoadGoods.StrengthOf(item),
        };

    /// <summary>
    /// Built here and not by RoadGoods.SheetOf, so that it tells where the silver goes and doesn't
    /// repeat the price.
    /// </summary>
    private static ItemSheet SheetOf(Item item)
    {
        var sheet = new ItemSheet(item, RoadGoods.TextOf(item));
        sheet.Add(new Label(PartyScreenTexts.SilverGoesHome, TextStyle.Second) { Fill = Fill.Width });
        return sheet;
    }
}
