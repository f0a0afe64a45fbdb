/*
 * Holds the shared colours as fixed values and derives others from them by blending channel by
 * channel. Thin sets the alpha outright instead of scaling it, so a colour that is already
 * translucent must have its own alpha multiplied in by the caller.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>The colours that the whole game shares, and how colours mix.</summary>
internal static class Palette
{
    public static readonly SKColor Ink = Of("#2A2522");
    public static readonly SKColor SoftInk = Of("#6B5D4C");
    public static readonly SKColor Cream = Of("#FBF4E4");
    public static readonly SKColor MapPaper = Of("#F1E6CF");
    public static readonly SKColor Sheet = Of("#F7EFDD");
    public static readonly SKColor Row = Of("#EFE3C8");
    public static readonly SKColor Mist = Of("#F7F0E0");
    public static readonly SKColor Red = Of("#A93226");
    public static readonly SKColor Cinnabar = Of("#B5342A");
    public static readonly SKColor Blue = Of("#35607A");
    public static readonly SKColor Jade = Of("#4E7F6A");
    public static readonly SKColor Gold = Of("#B8892F");
    public static readonly SKColor Azurite = Of("#2F5D73");
    public static readonly SKColor Malachite = Of("#5E8F7B");
    public static readonly SKColor Ochre = Of("#C0894A");
    public static readonly SKColor Water = Of("#6F9CA8");
    public static readonly SKColor Umber = Of("#3A2A18");
    public static readonly SKColor Bark = Of("#4A382B");
    public static readonly SKColor White = SKColors.White;

    /// <summary>
    /// Throws on malformed text; in a static field that makes the whole type fail on first use.
    /// </summary>
    public static SKColor Of(string hex) => SKColor.Parse(hex);

    /// <summary>The colour at a share of its opacity.</summary>
    public static SKColor Thin(this SKColor colour, float opacity) =>
        colour.WithAlpha((byte)Math.Clamp(opacity * 255, 0, 255));

    /// <summary>
    /// A share of 0 keeps the colour and 1 gives the other. Alpha is blended too.
    /// </summary>
    public static SKColor Mix(this SKColor colour, SKColor other, float share) => new(
        Between(colour.Red, other.Red, share),
        Between(colour.Green, other.Green, share),
        Between(colour.Blue, other.Blue, share),
        Between(colour.Alpha, other.Alpha, share));

    /// <summary>
    /// Moves towards Ink, not black, and towards its full opacity, so set the alpha afterwards. A
    /// red of 255 at .35 becomes 180.
    /// </summary>
    public static SKColor Darker(this SKColor colour, float share) => colour.Mix(Ink, share);

    public static SKColor Lighter(this SKColor colour, float share) => colour.Mix(White, share);

    /// <summary>
    /// Fractions are cut off, not rounded, and the clamp keeps shares outside 0 to 1 from wrapping
    /// the byte.
    /// </summary>
    private static byte Between(byte from, byte to, float share) => (byte)Math.Clamp(from + (to - from) * share, 0, 255);
}
