using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Things that somebody has with them, to be read and nothing else.</summary>
public sealed class ItemListLayout : Panel
{
    private readonly ScrollView sheet = new();

    public ItemListLayout(string title, IReadOnlyList<Item> items)
    {
        Title = title;
        Seal = "menu.pack";
        Format = PanelFormat.Page;
        var list = new LongList<Item>(item => new ItemRow(item, () => Show(item))) { Fill = Fill.Both, RowHeight = 48, WhenEmpty = BagTexts.NothingOnThem, Items = items };
        Content.Add(new Column { Fill = Fill.Both, Spacing = 24, Children = [list, sheet] });
        if (items.Count > 0)
            Show(items[0]);
    }

    private void Show(Item item) => sheet.Content = new ItemSheet(item);
}
