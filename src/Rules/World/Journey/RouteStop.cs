using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>A place on the ring road that the party travels.</summary>
public sealed class RouteStop
{
    /// <summary>Id of the place or hall that stands here.</summary>
    public required string Id { get; init; }

    public RouteStopKind Kind { get; init; }

    public RouteGround Ground { get; init; }

    /// <summary>A place or a faction's hall whose land this one shares; none when it has its own.</summary>
    public string? LooksLike { get; init; }

    /// <summary>Rich towns ask more and pay more.</summary>
    public bool IsCity { get; init; }

    /// <summary>Smiths all over the place: the forge is offered three times as often.</summary>
    public bool IsSmithy { get; init; }

    /// <summary>How well the market, the dealer in thrown wares and the armourer are stocked, 1 to 3.</summary>
    [JsonInclude]
    public IReadOnlyList<int> ShopTiers { get; internal set; } = [3, 3, 3];

    [JsonInclude]
    public IReadOnlyList<RouteShop> Shops { get; internal set; } = [];

    /// <summary>Its place on the ring.</summary>
    [JsonIgnore]
    public int Index { get; internal set; }

    /// <summary>Where it lies on the <see cref="RingRoad"/>.</summary>
    [JsonIgnore]
    public MapPoint Point { get; internal set; }

    /// <summary>The hall that takes challenges here; none elsewhere.</summary>
    [JsonIgnore]
    public RouteHall? Hall { get; internal set; }

    [JsonIgnore]
    public string Name { get; internal set; } = "";
}
