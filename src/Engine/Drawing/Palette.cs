namespace Mistvale.Engine;

/// <summary>The colours of the house: ink on warm paper, few strong ones. Red marks one thing a screen.</summary>
public static class Palette
{
    public static readonly Color Ink = Hex(0x2A2522);
    public static readonly Color SoftInk = Hex(0x6B5D4C);
    public static readonly Color LightText = Hex(0xFBF4E4);
    public static readonly Color FaintInk = Hex(0x978B79);

    public static readonly Color MapPaper = Hex(0xF1E6CF);
    public static readonly Color Sheet = Hex(0xF7EFDD);
    public static readonly Color Row = Hex(0xEFE3C8);
    public static readonly Color ChosenRow = Hex(0xF2D9A0);

    public static readonly Color Red = Hex(0xA93226);
    public static readonly Color Blue = Hex(0x35607A);
    public static readonly Color Jade = Hex(0x4E7F6A);

    /// <summary>Too pale for text on paper.</summary>
    public static readonly Color Gold = Hex(0xB8892F);

    public static readonly Color TipGround = Hex(0x2F2925);
    public static readonly Color TipHeading = Hex(0xF0CF86);

    public static readonly Color OwnSide = Hex(0x4F86A3);
    public static readonly Color FoeSide = Hex(0xBF5140);
    public static readonly Color NeutralSide = Hex(0x9C9A84);

    public static Color Hex(int rgb) => new(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255);
}
