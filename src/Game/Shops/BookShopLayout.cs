using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a hall gives away for Reading Slips, and what its smith and its cook make of the things one brings.</summary>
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
        Tabs.Words = [ShopTexts.Readings, ShopTexts.Smith, ShopTexts.Cook];
    }

    protected override IReadOnlyList<Ware> Wares => Tabs.Chosen switch
    {
        0 => [.. shelf.Books.Select(WareOf)],
        1 => [.. exchange.Arms.Select(WareOf)],
        _ => [.. exchange.Kitchen.Select(WareOf)],
    };

    private Ware WareOf(SkillBook book) =>
        Ware.Of(Hub, book, ThingTile.NameOf(book), [shelf.PriceOf(book)], shelf.Refusal(book), () => shelf.Buy(book));

    private Ware WareOf(Item good) =>
        Ware.Of(Hub, good, good.Name, exchange.CostOf(good), exchange.Refusal(good), () => exchange.Take(good));
}
