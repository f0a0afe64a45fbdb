namespace Mistvale.World;

/// <summary>A road between two places. Its middle point is where a traveller stops on the way and where treasure may lie.</summary>
public sealed class Road
{
    public required string From { get; init; }

    public required string To { get; init; }

    /// <summary>The line of the road, from place to place.</summary>
    public required IReadOnlyList<MapPoint> Line { get; init; }

    public MapPoint Stop => Line[Line.Count / 2];

    public bool Touches(string place) => From == place || To == place;

    /// <summary>The place at the other end.</summary>
    public string EndBeyond(string place) => From == place ? To : From;
}
