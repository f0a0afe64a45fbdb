/*
 * Keeps the robe, collar and ground colours of factions and townspeople. The hex strings are
 * parsed once into shared tables; For picks a dress from them, and Shaded returns a varied colour
 * for one picture without touching the tables.
 */
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>What a faction wears: a little quieter than its banner, since cloth covers much.</summary>
internal sealed record Dress(SKColor Robe, SKColor Collar, SKColor Ground)
{
    private static readonly Dictionary<string, Dress> Factions = new()
    {
        ["faction.quiet-ledger"] = Of("#2E4A76", "#F1E7D0", "#AFBECB"),
        ["faction.saffron-hive"] = Of("#D29A2B", "#4A3020", "#E3CB92"),
        ["faction.ashen-reed"] = Of("#7F9A86", "#F4F0E4", "#C3CFC0"),
        ["faction.copper-toll"] = Of("#AE5530", "#3F7F73", "#DDB79F"),
        ["faction.rolling-drum"] = Of("#6B3F73", "#F2EBDD", "#C9B8CB"),
        ["faction.winter-needle"] = Of("#E3E6E4", "#2B2A2C", "#BFCAD0"),
        ["faction.patient-clay"] = Of("#8A6646", "#7FB0BF", "#CDB79C"),
        ["faction.unlit"] = Of("#38373E", "#6A5B4C", "#BCB8B4"),
        ["faction.borrowed-fire"] = Of("#C23A2C", "#E9DCC0", "#E2B3A2"),
        ["faction.mud-kings"] = Of("#7A6A4C", "#A8642F", "#CBBD9E"),
        ["faction.ferrywardens"] = Of("#456A78", "#E6DCC4", "#B5C8CC"),
    };

    /// <summary>
    /// For comes here for a null faction and also for an id missing above, so a new or misspelt
    /// faction gets town clothes without an error.
    /// </summary>
    private static readonly Dress[] Towns =
    [
        Of("#7C7560", "#456A78", "#C6C3AE"),
        Of("#5F7D6E", "#E8DFC9", "#BECBB8"),
        Of("#8E5A48", "#EADFC6", "#D6B8A6"),
        Of("#6B6E86", "#D9C59A", "#BFC0CC"),
        Of("#A98A52", "#5B3E2E", "#D9CBA4"),
    ];

    /// <summary>Whoever belongs to no faction wears what the day's work allows.</summary>
    public static Dress For(string? faction, Brush brush) => faction is not null && Factions.TryGetValue(faction, out var dress) ? dress : brush.Pick(Towns);

    /// <summary>All cloth is a little faded or a little fresh.</summary>
    public SKColor Shaded(SKColor cloth, Brush brush)
    {
        cloth.ToHsl(out var hue, out var strength, out var light);
        // Adding 360 before the remainder keeps the hue from going below zero: hue 3 with a sway
        // of -8 gives 355. Lightness is held between 8 and 92, so the robe #E3E6E4, at about 90,
        // can gain 2 and not 9.
        return SKColor.FromHsl(
            (hue + brush.Sway(9) + 360) % 360, Math.Clamp(strength * brush.Between(.8f, 1.2f), 0, 100),
            Math.Clamp(light + brush.Between(-5, 9), 8, 92));
    }

    private static Dress Of(string robe, string collar, string ground) => new(Palette.Of(robe), Palette.Of(collar), Palette.Of(ground));
}
