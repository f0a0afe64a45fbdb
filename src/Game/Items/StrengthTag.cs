using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What a thing adds, small; with a green mark where it would be a change for the better.</summary>
public sealed class StrengthTag : Row
{
    public StrengthTag(Strength? strength, bool isBetter = false)
    {
        Spacing = 4;
        Height = 20;
        Visible = strength is not null || isBetter;
        Add(new Picture("icons/sign.up") { Size = new(18), Tint = Palette.Jade, Visible = isBetter, Tip = ShopTexts.Better });
        if (strength is null)
        {
            Add(new Label(ShopTexts.BetterShort, TextStyle.SmallAmount) { Colour = Palette.Jade });
            return;
        }

        Tip = strength.Text;
        var icon = "icons/" + strength.Icon;
        Add(
            new Picture(icon) { Size = new(18), Tint = Icons.TintOf(icon) },
            new Label(strength.Amount, TextStyle.SmallAmount) { MaxLines = 1, Colour = isBetter ? Palette.Jade : null });
    }
}
