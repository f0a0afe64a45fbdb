using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>One row of the place table: what never changes about a place.</summary>
public sealed class Place
{
    /// <summary>"site.scarecrow-field". A seat's own id is that of its hearth; on the map it answers to its faction's.</summary>
    public required string Id { get; init; }

    public PlaceKind Kind { get; init; }

    /// <summary>None for places that are not on the map.</summary>
    public string? Region { get; init; }

    /// <summary>1 small, 2 middle, 3 great, 4 opened by the story.</summary>
    [JsonInclude]
    public int Size { get; internal set; } = 1;

    /// <summary>The hero's level at which the place lets him in.</summary>
    [JsonInclude]
    public int Level { get; internal set; } = 1;

    /// <summary>The ground that fights are drawn on.</summary>
    public required string Arena { get; init; }

    /// <summary>Where it stands on the map; none for hidden places.</summary>
    public MapPoint? Point { get; init; }
}
