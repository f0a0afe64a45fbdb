using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>What the hours have brought so far of one thing, or have cost: the number first, its name below.</summary>
public sealed class TallyTag : Row
{
    /// <param name="word">Its id, as in "style.sabre".</param>
    /// <param name="amount">Below 0 it is a price.</param>
    /// <param name="size">1 where there are many of them.</param>
    public TallyTag(string word, int amount, float size)
    {
        var icon = word == "value.experience" ? "icons/sign.star" : "icons/" + word;
        Spacing = 8;
        Align = Align.Centre;
        Anchor = Anchor.Left;
        TakesPointer = true;
        Pivot = new(0, .5f);
        Tip = Words.Explain(word);
        Add(
            new Picture(icon) { Size = new(36 * size), Tint = Icons.TintOf(icon) },
            new Column
            {
                Children =
                [
                    new Label(amount.ToString("+#,0;−#,0"), TextStyle.Amount) { TextScale = size, Colour = amount < 0 ? Palette.Red : null, MaxLines = 1 },
                    new Label(Words.Name(word), TextStyle.Second) { MaxLines = 1, Margin = new(0, -4, 0, 0) },
                ],
            });
    }
}
