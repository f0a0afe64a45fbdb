using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>A spot on the map picture of 2560 by 1920 units, from its upper left corner.</summary>
[JsonConverter(typeof(MapPointConverter))]
public readonly record struct MapPoint(int X, int Y)
{
    public double DistanceTo(MapPoint other) => Math.Sqrt(Math.Pow(X - other.X, 2) + Math.Pow(Y - other.Y, 2));
}
