using Mistvale.Core;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The colour of each faction's banner.</summary>
public static class FactionColours
{
    private static readonly Dictionary<string, Color> Banners = new()
    {
        [FactionIds.QuietLedger] = Palette.Hex(0x24406E),
        [FactionIds.SaffronHive] = Palette.Hex(0xE0A526),
        [FactionIds.AshenReed] = Palette.Hex(0x7F9A86),
        [FactionIds.CopperToll] = Palette.Hex(0xB4532A),
        [FactionIds.RollingDrum] = Palette.Hex(0x6B3A75),
        [FactionIds.WinterNeedle] = Palette.Hex(0x8FA3AE),
        [FactionIds.PatientClay] = Palette.Hex(0x8A6242),
        [FactionIds.Outcasts] = Palette.Hex(0x2B2B33),
        [FactionIds.Founded] = Palette.Hex(0xD8322C),
    };

    public static Color Of(string? faction) =>
        faction is not null && Banners.TryGetValue(faction, out var colour) ? colour : Palette.SoftInk;
}
