namespace Mistvale.World;

/// <summary>The hero's walk as the save remembers it, by the ids of its stops. <see cref="Traveller"/> walks it.</summary>
public sealed class WalkState
{
    /// <summary>Where he stands between two places.</summary>
    public string? RoadPoint { get; set; }

    public string? Target { get; set; }

    public string? NextHop { get; set; }

    /// <summary>Something holds him up.</summary>
    public bool IsHeld { get; set; }
}
