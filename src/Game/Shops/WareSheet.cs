/*
 * Shows a picture with name and kind beside it, and the description below, built once from the
 * strings it is given.
 */
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>What there is to read about a ware that is no item.</summary>
public sealed class WareSheet : Column
{
    public WareSheet(string icon, string name, string kind, string description)
    {
        Fill = Fill.Width;
        Spacing = 10;
        // An empty kind hides its label, so that the name stands alone beside the picture; the
        // description is added even when empty.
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
