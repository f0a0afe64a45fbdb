/*
 * Shows a list of items in a grid beside a sheet for the chosen one, with no action beyond
 * choosing. The constructor opens the first item, and a press on a tile calls Show again with that
 * tile's item.
 */
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Things that somebody has with them, to be read and nothing else.</summary>
public sealed class ItemListLayout : Panel
{
    private const float SheetHeight = 330;

    private readonly IReadOnlyList<Item> items;
    private readonly Grid things = new() { Fill = Fill.Width, Columns = 4, CellSize = new(0, ThingTile.High), Spacing = new(8) };
    private readonly Column sheet = new() { Width = 372, Height = SheetHeight };

    public ItemListLayout(string title, IReadOnlyList<Item> items)
    {
        this.items = items;
        Title = title;
        Seal = "menu.pack";
        Format = PanelFormat.Spread;
        Content.Add(new Row { Fill = Fill.Width, Spacing = 20, Align = Align.Start, Children = [things, sheet] });
        // With no items there is nothing to choose, so the note replaces the grid and sheet that
        // were just added.
        if (items.Count > 0)
            Show(items[0]);
        else
            Content.Children = [new EmptyNote("stills/sandals", BagTexts.NothingOnThem)];
    }

    private void Show(Item chosen)
    {
        // All tiles are made anew, because each is told at its making whether it is the chosen
        // one.
        things.Children = [.. items.Select(item => MakeTile(item, item == chosen))];
        sheet.Children = [new ItemSheet(chosen)];
    }

    private ThingTile MakeTile(Item item, bool isChosen) => new(
        Icons.Of(item),
        ThingTile.NameOf(item),
        item.Description.Split('\n')[^1],
        isPale: false,
        new Label($"× {item.Count}", TextStyle.SmallAmount) { Visible = item.Count > 1 },
        new StrengthTag(Strength.Of(item)))
    {
        Clicked = () => Show(item),
        IsChosen = isChosen,
    };
}
