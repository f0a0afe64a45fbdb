using Mistvale.Engine;
using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>One thing in a list: what it looks like, what it is called, how many there are.</summary>
public sealed class ItemRow : ListRow
{
    private readonly Item item;

    /// <param name="strength">The number that tells it from others of its kind.</param>
    public ItemRow(Item item, Action clicked, Strength? strength = null)
    {
        this.item = item;
        Clicked = clicked;
        Height = 48;
        var row = new Row { Fill = Fill.Both, Padding = new(10, 0, 12, 0), Spacing = 10 };
        row.Add(
            new Picture(Icons.Of(item)) { Size = new(32) },
            new Label(item.Name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1, IsToldBeside = true },
            new StrengthTag(strength),
            new Label($"× {item.Count}", TextStyle.SmallAmount) { Visible = item.Count > 1 });
        Add(row);
    }

    public override string Says => item.Name;
}
