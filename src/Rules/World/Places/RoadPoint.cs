namespace Mistvale.World;

/// <summary>The stop half-way along a road. Treasure lies there, and fights break out.</summary>
public sealed class RoadPoint(Road road, string? region) : MapNode
{
    public Road Road => road;

    public override string Id => $"{road.From}+{road.To}";

    public override MapPoint Point => road.Stop;

    public override string? Region => region;
}
