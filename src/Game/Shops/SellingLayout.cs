using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The same counter from the other side: what the hero has for fights and to read, and what it brings.</summary>
public sealed class SellingLayout : ShopLayout
{
    private readonly HeroPack pack;

    public SellingLayout(MainHub hub, Place town, ShopCounter kind)
        : base(hub, BagTexts.Sell, new TownCounter(hub.Life, town, kind).Keeper, town.Land)
    {
        pack = new HeroPack(Life);
        Seal = "menu.pack";
        Title = ShopTexts.SellYours;
        WhenEmpty = BagTexts.EmptyStore;
        Tabs.Words = [BagTexts.ForFights, BagTexts.Books];
    }

    /// <summary>What lies at home comes first: the rest is what he fights with.</summary>
    protected override IReadOnlyList<Ware> Wares =>
        [.. (Tabs.Chosen == 0 ? Life.Hero.Inventory.Store.Concat(Life.Hero.Inventory.Bag) : Life.Hero.Inventory.SkillBooks).Where(item => HeroPack.SalePriceOf(item) > 0).Select(WareOf)];

    private Ware WareOf(Item item) =>
        new(Icons.Of(item), ThingTile.NameOf(item), item.Description.Split('\n')[^1], () => SheetOf(item), [], pack.SellRefusal(item), () => pack.Sell(item, Refresh))
        {
            Purse = new("resource.silver", HeroPack.SalePriceOf(item), Life.Progress.Stocks.Silver) { IsReceived = true },
            Key = item,
            Doubt = pack.SellDoubt(item),
            Held = item.Count,
            Remark = item is SkillBook ? "" : string.Format(Life.Hero.Inventory.Bag.Contains(item) ? ShopTexts.InTheBag : ShopTexts.AtHome, item.Count),
            Strength = Strength.Of(item),
        };

    /// <summary>Copies make weapons and coats stronger, so one that is sold is missed.</summary>
    private static ItemSheet SheetOf(Item item)
    {
        var sheet = new ItemSheet(item);
        if (item.Count > 1 && Strength.Of(item.Copy(item.Count - 1)) is { } left && left != Strength.Of(item))
            sheet.Add(new Label(string.Format(ShopTexts.Parted, left.Text), TextStyle.Note) { Fill = Fill.Width });

        return sheet;
    }
}
