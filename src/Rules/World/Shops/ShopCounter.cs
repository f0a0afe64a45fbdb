namespace Mistvale.World;

/// <summary>The counters of a town.</summary>
public enum ShopCounter
{
    Weapons = 0,

    /// <summary>Good things at twice their price.</summary>
    Dear = 1,

    Goods = 3,
    Materials = 4,
}
