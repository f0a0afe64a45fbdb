using Mistvale.Engine;
using Mistvale.Items;

namespace Mistvale.Screens;

/// <summary>One thing in a list: what it looks like, what it is called, how many there are.</summary>
public sealed class ItemRow : ListRow
{
    private readonly Item item;

    /// <param name="note">A few words on what it is for.</param>
    public ItemRow(Item item, Action clicked, string note = "")
    {
        this.item = item;
        Clicked = clicked;
        Height = 48;
        var row = new Row { Fill = Fill.Both, Padding = new(10, 0, 12, 0), Spacing = 10 };
        row.Add(
            new Picture(Icons.Of(item)) { Size = new(32) },
            new Label(item.Name, TextStyle.Button) { Fill = note == "" ? Fill.Width : Fill.None, MaxLines = 1, IsToldBeside = true },
            new Label(note, TextStyle.Second) { Fill = Fill.Width, Align = Align.End, MaxLines = 1, IsToldBeside = true, Visible = note != "" },
            new Label($"× {item.Count}", TextStyle.SmallAmount) { Visible = item.Count > 1 });
        Add(row);
    }

    public override string Says => item.Name;
}
