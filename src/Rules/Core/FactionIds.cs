namespace Mistvale.Core;

/// <summary>Factions that rules know by name.</summary>
public static class FactionIds
{
    public const string QuietLedger = "faction.quiet-ledger";
    public const string SaffronHive = "faction.saffron-hive";
    public const string AshenReed = "faction.ashen-reed";
    public const string CopperToll = "faction.copper-toll";
    public const string RollingDrum = "faction.rolling-drum";
    public const string WinterNeedle = "faction.winter-needle";
    public const string PatientClay = "faction.patient-clay";

    /// <summary>Those who have no hall. The open faction of the valley.</summary>
    public const string Outcasts = "faction.unlit";

    /// <summary>The faction that the hero may found.</summary>
    public const string Founded = "faction.borrowed-fire";

    /// <summary>Halls of the party's journey that teach an art of their own.</summary>
    public const string BroomYard = "hall.broom-yard";
    public const string SideGate = "hall.side-gate";
    public const string FeatherLoft = "hall.feather-loft";
    public const string OldSlippers = "hall.old-slippers";

    public const string MudKings = "faction.mud-kings";
    public const string Ferrywardens = "faction.ferrywardens";
    public const string Newcomer = "faction.newcomer";

    /// <summary>The seven great factions, in their fixed order.</summary>
    public static IReadOnlyList<string> Main { get; } =
        [QuietLedger, SaffronHive, AshenReed, CopperToll, RollingDrum, WinterNeedle, PatientClay];
}
