namespace Mistvale.World;

/// <summary>Who offers goods to the travelling party.</summary>
public enum OfferKind
{
    Market = 0,
    ThrownWares = 1,
    Weapons = 4,
    Roadside = 5,

    /// <summary>The hall of a faction, with better goods in each tier.</summary>
    Hall = 6,
}
