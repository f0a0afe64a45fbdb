using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>
/// So much of something: its picture and a number, with its name where there is room. Pointing at it tells more; a press
/// is for the row or tile that it stands in.
/// </summary>
public class AmountTag : Row
{
    private readonly Label label;

    public AmountTag(string icon, string amount, string name, bool isShort = false)
    {
        Spacing = 6;
        Height = 28;
        Tip = name;
        label = new Label(amount, TextStyle.SmallAmount) { Colour = isShort ? Palette.Red : null, MaxLines = 1 };
        Add(new Picture(icon) { Size = new(24), Tint = Icons.TintOf(icon) }, label);
    }

    /// <summary>"600 jade".</summary>
    public AmountTag(Stock stock, int count)
        : this(Icons.Of(stock), TextOf(stock, count), Words.NameOf(stock))
    {
    }

    public string Text
    {
        set => label.Text = value;
    }

    public static string TextOf(Stock stock, int count) => $"{count:N0} {Words.Counted(stock, count)}";
}
