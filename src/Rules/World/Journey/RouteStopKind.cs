namespace Mistvale.World;

/// <summary>What one finds at a stop of the ring road.</summary>
public enum RouteStopKind
{
    /// <summary>A crossing, a ferry, a bench: go back, go on, or sit down.</summary>
    Waypoint,

    /// <summary>Nothing but the way: go back or go on.</summary>
    Road,
    Town,
    Field,
    Wilds,

    /// <summary>Bouts for coins, stage after stage.</summary>
    Arena,

    /// <summary>A hall that takes challenges, or a door that nobody opens.</summary>
    Seat,
}
