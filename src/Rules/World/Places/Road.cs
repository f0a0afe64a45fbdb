namespace Mistvale.World;

/// <summary>A road between two places. Its middle point is where a traveller stops on the way and where treasure may lie.</summary>
public sealed class Road
{
    private const int LongWay = 350;

    public required string From { get; init; }

    public required string To { get; init; }

    /// <summary>The line of the road, from place to place.</summary>
    public required IReadOnlyList<MapPoint> Line { get; init; }

    public MapPoint Stop => Line[Line.Count / 2];

    /// <summary>Somebody keeps a lamp beside the spot where travellers stop, and on a long way one before and one after it.</summary>
    public IEnumerable<MapPoint> Lamps =>
        (IsLong ? [Line[Line.Count / 4], Stop, Line[Line.Count * 3 / 4]] : new[] { Stop }).Select(point => new MapPoint(point.X + 22, point.Y - 8));

    private bool IsLong => Math.Abs(Line[0].X - Line[^1].X) + Math.Abs(Line[0].Y - Line[^1].Y) > LongWay;

    public bool Touches(string place) => From == place || To == place;

    /// <summary>The place at the other end.</summary>
    public string EndBeyond(string place) => From == place ? To : From;
}
