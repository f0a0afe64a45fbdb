using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>One value with its sign, its name and its number. Pointing at it tells what it does.</summary>
public sealed class ValueLine : Row
{
    private readonly Label number;

    /// <param name="id">As the words know it: "attribute.attack".</param>
    /// <param name="more">What else is to be said about this number.</param>
    /// <param name="icon">Where it has no sign of its own.</param>
    public ValueLine(string id, string value, string more = "", string? icon = null)
    {
        Fill = Fill.Width;
        Height = 28;
        Spacing = 10;
        Tip = new HoverTip(Words.Name(id), $"{Words.Explain(id)}\n{more}".TrimEnd());
        var picture = "icons/" + (icon ?? id);
        Add(
            new Picture(picture) { Size = new(24), Tint = Icons.IsColoured(picture) ? Color.White : Palette.SoftInk },
            new Label(Words.Name(id)) { Fill = Fill.Width, MaxLines = 1 },
            number = new Label(value, TextStyle.Amount));
    }

    /// <summary>Blue when something raised it for now, red when something lowered it.</summary>
    public bool IsRaised
    {
        set => number.Colour = value ? Palette.Blue : Palette.Red;
    }
}
