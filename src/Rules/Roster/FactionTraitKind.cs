namespace Mistvale.Roster;

/// <summary>What a faction or hall gives its members for a fight, named for whoever teaches it.</summary>
public enum FactionTraitKind
{
    None = 0,
    SaffronHive = 1,
    QuietLedger = 2,
    PatientClay = 3,
    RollingDrum = 4,
    CopperToll = 5,
    AshenReed = 7,
    WinterNeedle = 8,
    BroomYard = 9,
    SideGate = 10,
    FeatherLoft = 11,
    Unlit = 12,
    BorrowedFire = 14,
    OldSlippers = 15,
}
