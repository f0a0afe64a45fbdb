using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The readings that a hall gives away for Reading Slips.</summary>
public sealed class BookShopLayout : ShopLayout
{
    private readonly BookShelf shelf;

    public BookShopLayout(MainHub hub, string faction)
        : base(hub, ShopTexts.Buy)
    {
        shelf = new BookShelf(hub.Life, faction);
        Seal = "menu.library";
        Title = ShopTexts.Books;
    }

    protected override IReadOnlyList<Ware> Wares => [.. shelf.Books.Select(WareOf)];

    private Ware WareOf(SkillBook book) =>
        Ware.Of(Hub, book, book.Name, [shelf.PriceOf(book)], shelf.Refusal(book), () => shelf.Buy(book));
}
