namespace Mistvale.World;

/// <summary>What a place is, and so who may hold it and what its gate asks.</summary>
public enum PlaceKind
{
    /// <summary>An ordinary site: factions take it from each other.</summary>
    Site,

    /// <summary>One of the seven towns that belong to nobody.</summary>
    Town,

    /// <summary>A hearth; each faction has one.</summary>
    Seat,

    /// <summary>Where a contest is held.</summary>
    Contest,

    /// <summary>Where wanted faces are met for Safe-Conducts.</summary>
    Bounty,

    /// <summary>One of the largest places, opened late by the story.</summary>
    Deep,

    /// <summary>Not on the map: reached by other ways.</summary>
    Hidden,
}
