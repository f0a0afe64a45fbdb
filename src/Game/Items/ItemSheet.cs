using Mistvale.Engine;
using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>Everything there is to read about one thing.</summary>
public sealed class ItemSheet : Column
{
    public ItemSheet(Item item)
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
                    new Picture(Icons.Of(item)) { Size = new(64) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children = [new Label(item.Name, TextStyle.Name) { Fill = Fill.Width }, new Label(item.GradeName, TextStyle.Second)],
                    },
                ],
            },
            new Label(item.Description) { Fill = Fill.Width });
    }
}
