/*
 * Puts a DailyShopCounter's goods on the shelves of the common shop layout. Opening syncs the
 * clock, opens the stall and only then lets the base class go on; OnFrame opens the stall again
 * when a new day has come. WareOf stores each good as its ware's key, by which the chosen ware
 * leads back to the good for restocking.
 */
using Mistvale.Life;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Fourteen things for jade, a few of each a day; and a bench for those who could do with some jade.</summary>
public sealed class DailyShopLayout : ShopLayout
{
    private readonly DailyShopCounter stall;
    private readonly Button restock;

    public DailyShopLayout(MainHub hub)
        : base(hub, ShopTexts.Buy, "unit.tam-bargain", "place.halfway-inn")
    {
        stall = new DailyShopCounter(hub.Life, hub.Game.Lives);
        Seal = "menu.exchange";
        Title = ShopTexts.DailyShop;
        // The good is looked up at the press, not when the button is made, so it is the one chosen
        // at that moment. There must be one, or null would be passed on.
        restock = new Button(ShopTexts.Restock, () => stall.Restock(ChosenGood!)) { Order = -2 };
        Footer.Add(new Button(ShopTexts.Sit, stall.OfferReward) { Order = -1, Tip = ShopTexts.SitTip }, restock);
    }

    protected override IReadOnlyList<Ware> Wares => [.. stall.Goods.Select(WareOf)];

    /// <summary>
    /// Null while nothing is chosen; otherwise the key that WareOf has set.
    /// </summary>
    private DailyGood? ChosenGood => Chosen?.Key as DailyGood;

    protected override void OnOpen()
    {
        // The clock comes before the stall, so that the stall opens by the synced time.
        Life.SyncClock();
        stall.Open();
        base.OnOpen();
    }

    /// <summary>Whoever stands here at midnight doesn't pay for shelves that are full again.</summary>
    protected override void OnFrame(float seconds)
    {
        base.OnFrame(seconds);
        // Asked on each frame, so it counts on Open to settle the new day; otherwise the shelves
        // would be rebuilt on every frame.
        if (!stall.HasNewDay)
            return;

        stall.Open();
        Refresh();
    }

    protected override void OnChosen(Ware ware)
    {
        var good = ChosenGood!;
        restock.Tip = new HoverTip(ShopTexts.Restock, string.Format(ShopTexts.RestockTip, good.Restock, Life.Progress.Stocks.Lots));
        // Offered only once something is gone: with 2 of 3 left it shows, with 3 of 3 it is
        // hidden.
        restock.Visible = stall.Left(good) < good.PerDay;
    }

    /// <summary>
    /// Only the last line of the description goes on the shelf, which is the whole text if it has a
    /// single line; the sheet is built when asked for.
    /// </summary>
    private Ware WareOf(DailyGood good) =>
        new(
            IconOf(good),
            stall.NameOf(good),
            stall.DescriptionOf(good).Split('\n')[^1],
            () => SheetOf(good),
            [DailyShopCounter.PriceOf(good)],
            stall.Refusal(good),
            () => stall.Buy(good))
        {
            Key = good,
            Doubt = stall.Doubt(good),
            Remark = string.Format(ShopTexts.Left, stall.Left(good), good.PerDay),
        };

    /// <summary>What is sold out says itself until when.</summary>
    private ItemSheet SheetOf(DailyGood good)
    {
        // A good with no item behind it gets a sheet made from its icon, name and description.
        var sheet = stall.ItemOf(good) is { } item ? new ItemSheet(item) : new ItemSheet(IconOf(good), stall.NameOf(good), "", stall.DescriptionOf(good));
        if (stall.Left(good) > 0)
            sheet.Add(new Label(ShopTexts.FullAtMidnight, TextStyle.Second) { Fill = Fill.Width });

        return sheet;
    }

    /// <summary>
    /// The order counts: a stock has its own icon, then whatever isn't a parcel takes that of its
    /// item, which must exist. Parcels go by the end of their id, so one ending in "gear" shows the
    /// pendant, and the rest show the box.
    /// </summary>
    private string IconOf(DailyGood good) => good switch
    {
        { Stock: { } stock } => Icons.Of(stock),
        { IsParcel: false } => Icons.Of(stall.ItemOf(good)!),
        _ when good.Id.EndsWith("book", StringComparison.Ordinal) => "icons/item.book",
        _ when good.Id.EndsWith("gear", StringComparison.Ordinal) => "icons/item.pendant",
        _ => "icons/item.heavy-moving-box",
    };
}
