/*
 * Gives a faction its banner colour and banner picture, and a person the colour of their clothes.
 * Banner lookups go by the faction's id alone. Clothes go by the portrait that Faces yields for
 * the unit in this playthrough: first the table keyed by portrait, then the faction of the
 * template with that id, then a fixed neutral colour. The tables are filled once and only read
 * afterwards.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>The colour of each faction's banner.</summary>
public static class FactionColours
{
    /// <summary>
    /// These keys also decide which factions have a sign, since Signs is built from them.
    /// </summary>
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

    /// <summary>
    /// Covers more factions than Banners does: MudKings and Ferrywardens have robes here but no
    /// banner colour.
    /// </summary>
    private static readonly Dictionary<string, Color> Robes = new()
    {
        [FactionIds.QuietLedger] = Palette.Hex(0x2E4A76),
        [FactionIds.SaffronHive] = Palette.Hex(0xD29A2B),
        [FactionIds.AshenReed] = Palette.Hex(0x7F9A86),
        [FactionIds.CopperToll] = Palette.Hex(0xAE5530),
        [FactionIds.RollingDrum] = Palette.Hex(0x6B3F73),
        [FactionIds.WinterNeedle] = Palette.Hex(0xE3E6E4),
        [FactionIds.PatientClay] = Palette.Hex(0x8A6646),
        [FactionIds.Outcasts] = Palette.Hex(0x38373E),
        [FactionIds.Founded] = Palette.Hex(0xC23A2C),
        [FactionIds.MudKings] = Palette.Hex(0x7A6A4C),
        [FactionIds.Ferrywardens] = Palette.Hex(0x456A78),
    };

    /// <summary>What those wear on their portraits who were not drawn in the colours of a hall.</summary>
    private static readonly Dictionary<string, Color> OwnRobes = new()
    {
        ["heir.boy"] = Palette.Hex(0xE8DFC9),
        ["heir.boy-2"] = Palette.Hex(0x8A5A3B),
        ["heir.boy-3"] = Palette.Hex(0x4E6B52),
        ["heir.boy-4"] = Palette.Hex(0x6B4A66),
        ["heir.girl"] = Palette.Hex(0x6B6E86),
        ["heir.girl-2"] = Palette.Hex(0x8A5A3B),
        ["heir.girl-3"] = Palette.Hex(0x4E6B52),
        ["heir.girl-4"] = Palette.Hex(0x6B4A66),
        ["unit.cooper-hoop"] = Palette.Hex(0x8E5A48),
        ["unit.glazier-pane"] = Palette.Hex(0x8E5A48),
        ["unit.master-cushion"] = Palette.Hex(0x8E5A48),
        ["unit.miller-dust"] = Palette.Hex(0x6B6E86),
        ["unit.nightwatch-yawn"] = Palette.Hex(0x5F7D6E),
        ["unit.odd-ladle"] = Palette.Hex(0x5F7D6E),
        ["unit.same-man"] = Palette.Hex(0x8B9092),
        ["unit.smith-tongs"] = Palette.Hex(0x8E5A48),
        ["unit.speaker-squint"] = Palette.Hex(0x5F7D6E),
        ["unit.sweeper-mop"] = Palette.Hex(0x5F7D6E),
        ["unit.tam-bargain"] = Palette.Hex(0x8E5A48),
        ["unit.teacher-chalk"] = Palette.Hex(0x5F7D6E),
        ["unit.vey"] = Palette.OwnSide,
        ["unit.weaver-knot"] = Palette.Hex(0x8E5A48),
    };

    /// <summary>
    /// Static fields are set in the order they stand, so this must stay below Banners, which would
    /// still be null above it.
    /// </summary>
    private static readonly Dictionary<string, string> Signs = Banners.Keys.ToDictionary(faction => faction, faction => "icons/" + faction);

    /// <summary>The picture of what it carries on its banner.</summary>
    public static string SignOf(string faction) => Signs[faction];

    /// <summary>
    /// A null or unlisted faction gets the soft ink, whereas SignOf indexes its table directly and
    /// needs an id that Banners holds.
    /// </summary>
    public static Color Of(string? faction) =>
        faction is not null && Banners.TryGetValue(faction, out var colour) ? colour : Palette.SoftInk;

    /// <summary>What somebody wears on his portrait, and so everywhere: nobody who moves to another hall buys new clothes.</summary>
    public static Color RobeOf(Playthrough life, Unit unit)
    {
        // The lookup below throws on a null key, so a unit without a face is looked up as empty
        // text.
        var face = Faces.Of(life, unit) ?? "";
        // The faction comes from the template whose id is the face, not from the unit itself. The
        // face "unit.vey" gets Palette.OwnSide straight from the table; a face found in neither
        // place passes null on and ends at 0x7C7560.
        return OwnRobes.TryGetValue(face, out var own) ? own : RobeOf(life.Units.Templates.Find(face)?.Faction);
    }

    /// <summary>What its people wear, a little quieter since cloth covers much.</summary>
    private static Color RobeOf(string? faction) =>
        faction is not null && Robes.TryGetValue(faction, out var colour) ? colour : Palette.Hex(0x7C7560);
}
