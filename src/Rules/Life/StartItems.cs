using Mistvale.Core;

namespace Mistvale.Life;

/// <summary>What the first hero of a line brings along.</summary>
internal static class StartItems
{
    /// <summary>Weapons, and whose people use them. Whoever joins elsewhere keeps them at home.</summary>
    public static (string Item, string? Faction)[] All { get; } =
    [
        ("item.duckford-sabre", null),
        ("item.hedge-bow", FactionIds.AshenReed),
        ("item.straw-fan", FactionIds.SaffronHive),
        ("item.bean-lance", FactionIds.WinterNeedle),
        ("item.well-chain", FactionIds.PatientClay),
        ("item.fence-maul", null),
    ];

    public static string ShieldOf(string faction) => faction switch
    {
        FactionIds.AshenReed or FactionIds.SaffronHive or FactionIds.CopperToll => "item.patched-cloak",
        FactionIds.QuietLedger or FactionIds.PatientClay => "item.felt-coat",
        _ => "item.pot-lid",
    };
}
