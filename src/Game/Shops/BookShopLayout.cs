/*
 * Sells from three shelves of one hall, two kept by a HallExchange and one by a BookShelf. The
 * chosen tab decides which of them Wares reads, and the WareOf overloads turn a book or an item
 * into the common Ware, with its price, its refusal and the call that takes it.
 */
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a hall's smith and its cook make of the things one brings, and what it gives away for Reading Slips.</summary>
public sealed class BookShopLayout : ShopLayout
{
    private readonly BookShelf shelf;
    private readonly HallExchange exchange;

    public BookShopLayout(MainHub hub, string faction)
        : base(hub, ShopTexts.Take, hub.Life.Factions.MemberTemplateOf(faction), hub.Life.Catalogues.Places.LandOf(faction))
    {
        shelf = new BookShelf(hub.Life, faction);
        exchange = new HallExchange(hub.Life, faction);
        Seal = "menu.library";
        Title = ShopTexts.HallShop;
        // The order must match the cases in Wares, which knows the tabs only by number.
        Tabs.Words = [ShopTexts.Smith, ShopTexts.Cook, ShopTexts.Readings];
        // The largest of the three counts, whichever tab is open: 5, 8 and 3 give 8.
        FullestShelf = Math.Max(exchange.Arms.Count, Math.Max(exchange.Kitchen.Count, shelf.Books.Count));
    }

    protected override IReadOnlyList<Ware> Wares => Tabs.Chosen switch
    {
        0 => [.. exchange.Arms.Select(WareOf)],
        1 => [.. exchange.Kitchen.Select(WareOf)],
        _ => [.. shelf.Books.Select(WareOf)],
    };

    /// <summary>
    /// A book has one price, wrapped into a list here, while CostOf is passed on as it comes.
    /// </summary>
    private Ware WareOf(SkillBook book) =>
        Ware.Of(Hub, book, ThingTile.NameOf(book), [shelf.PriceOf(book)], shelf.Refusal(book), () => shelf.Buy(book));

    private Ware WareOf(Item good) =>
        Ware.Of(Hub, good, good.Name, exchange.CostOf(good), exchange.Refusal(good), () => exchange.Take(good));
}
