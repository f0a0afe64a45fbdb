namespace Mistvale.World;

/// <summary>What the hero may still choose from a tale that he has heard for the first time.</summary>
public sealed class TaleGift
{
    public required string Tale { get; init; }

    /// <summary>How hard it was, from 0 to 2.</summary>
    public int Difficulty { get; init => field = Math.Clamp(value, 0, Tales.HardestTelling); }

    /// <summary>The lesson is chosen; what is left is something to hold.</summary>
    public bool HasLearnt { get; set; }
}
