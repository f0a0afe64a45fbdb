namespace Mistvale.World;

/// <summary>What a battle is about. It chooses the script or mode that the battle runs under.</summary>
public enum BattleKind
{
    /// <summary>Entering a place from the map, or meeting a band on the road.</summary>
    PlaceVisit = 0,

    /// <summary>Story task at a faction's seat, against a guest.</summary>
    FactionTask = 1,

    /// <summary>Entering another faction's seat as a guest.</summary>
    FactionVisit = 2,

    /// <summary>Storming a faction's seat.</summary>
    FactionAssault = 3,

    /// <summary>Contest: bouts one by one, weakest first.</summary>
    DuelSeries = 4,

    /// <summary>Contest: all against all, with one kind of weapon.</summary>
    FreeForAll = 5,

    /// <summary>Contest: one carries the mark, the rest chase.</summary>
    MarkedUnit = 6,

    /// <summary>A place that another faction holds.</summary>
    HeldPlace = 7,

    /// <summary>Two factions feud at the place.</summary>
    ContestedPlace = 8,

    /// <summary>Another player's hero and roster.</summary>
    ProfileDuel = 9,

    /// <summary>First scene at the hero's own seat.</summary>
    HomeSeat = 10,

    /// <summary>The practice yard.</summary>
    Guided = 11,

    /// <summary>Wanted faces, met for five Safe-Conducts.</summary>
    Bounty = 12,

    /// <summary>The ladder of the twenty strongest.</summary>
    Gauntlet = 13,

    /// <summary>A strengthened master calls the hero out.</summary>
    MasterDuel = 14,

    /// <summary>The seat of the Unlit.</summary>
    OutcastsSeat = 15,

    /// <summary>One of the six tales.</summary>
    Challenge = 16,

    /// <summary>Ambush on the road, with somebody to protect.</summary>
    Ambush = 17,
}
