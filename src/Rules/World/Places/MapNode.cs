namespace Mistvale.World;

/// <summary>A spot that the traveller can stand on.</summary>
public abstract class MapNode
{
    public abstract string Id { get; }

    public abstract MapPoint Point { get; }

    /// <summary>None on a road from one region to another.</summary>
    public abstract string? Region { get; }
}
