namespace Mistvale.Screens;

/// <summary>So much of something: its picture and a number. Pointing at it tells its name.</summary>
public class AmountTag : Row
{
    private readonly Label label;

    public AmountTag(string icon, string amount, string name, bool isShort = false)
    {
        Spacing = 6;
        Height = 28;
        TakesPointer = true;
        Tip = name;
        label = new Label(amount, TextStyle.SmallAmount) { Colour = isShort ? Palette.Red : null, MaxLines = 1 };
        Add(new Picture(icon) { Size = new(24), Tint = Icons.TintOf(icon) }, label);
    }

    public string Text
    {
        set => label.Text = value;
    }
}
