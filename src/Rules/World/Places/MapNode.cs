namespace Mistvale.World;

/// <summary>A spot that the traveller can stand on.</summary>
public abstract class MapNode
{
    public abstract string Id { get; }

    public abstract MapPoint Point { get; }

    public abstract string Region { get; }
}
