namespace Mistvale.World;

/// <summary>What a shop beside the road has on its shelves.</summary>
public sealed class ShopShelf
{
    public int Kind { get; init; }

    public int Level { get; init; }

    public required IReadOnlyList<string> Goods { get; init; }
}
