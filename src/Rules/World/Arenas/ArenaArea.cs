using Mistvale.Items;

namespace Mistvale.World;

/// <summary>What one arena makes of an area of the board.</summary>
public sealed class ArenaArea
{
    /// <summary>Id of the area on the board.</summary>
    public required string At { get; init; }

    public required Terrain Terrain { get; init; }

    public AreaService Service { get; init; }

    /// <summary>What can lie hidden here.</summary>
    public IReadOnlyList<ItemCategory> Hides { get; set; } = [];
}
