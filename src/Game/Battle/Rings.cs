namespace Mistvale.Screens;

/// <summary>The brush rings on the ground, and what their colours mean.</summary>
internal static class Rings
{
    public const string Plain = "kit/ring";
    public const string Strong = "kit/ring-strong";
    public const string Fill = "kit/ring-fill";

    public static readonly Color Acting = Palette.Hex(0xE2B13C);
    public static readonly Color Target = Palette.Hex(0xC2301F);
    public static readonly Color Help = Palette.Jade;
    public static readonly Color Free = Palette.Hex(0x6B6252);
    public static readonly Color Open = Palette.OwnSide;
}
