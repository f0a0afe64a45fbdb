namespace Mistvale.World;

/// <summary>Where one area lies on every arena: in units of the canvas, with the way to its neighbours.</summary>
public sealed class BoardArea
{
    public required string Id { get; init; }

    public int X { get; init; }

    public int Y { get; init; }

    /// <summary>Size of the figures that stand here.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The standing places, as steps to the side of the centre.</summary>
    public required IReadOnlyList<int> Spots { get; init; }

    public required IReadOnlyList<string> Neighbours { get; init; }

    /// <summary>Lies between others: who stands in it decides who may pass.</summary>
    public bool IsLink { get; init; }

    /// <summary>Where the hero comes in.</summary>
    public bool IsHeroStart { get; init; }

    /// <summary>Where somebody comes in whom all shall see.</summary>
    public bool IsEntry { get; init; }
}
