using Mistvale.Engine;
using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>Everything there is to read about one thing.</summary>
public sealed class ItemSheet : Column
{
    public ItemSheet(Item item)
        : this(Icons.Of(item), item.Name, item.GradeName, item.Description)
    {
    }

    /// <summary>For wares that are no items.</summary>
    public ItemSheet(string icon, string name, string kind, string description)
    {
        Fill = Fill.Width;
        Spacing = 10;
        Add(
            new Row
            {
                Fill = Fill.Width,
                Spacing = 14,
                Children =
                [
                    new Picture(icon) { Size = new(64), Tint = Icons.TintOf(icon) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children = [new Label(name, TextStyle.Name) { Fill = Fill.Width }, new Label(kind, TextStyle.Second) { Visible = kind != "" }],
                    },
                ],
            },
            new Label(description) { Fill = Fill.Width });
    }
}
