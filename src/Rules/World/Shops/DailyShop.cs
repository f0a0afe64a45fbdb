namespace Mistvale.World;

/// <summary>What the jade shop still has, and when it was filled.</summary>
public sealed class DailyShop
{
    /// <summary>Pieces left, by good.</summary>
    public Dictionary<string, int> Stock { get; set; } = [];

    /// <summary>Real time of the last daily restock, in seconds.</summary>
    public long LastRestock { get; set; }

    /// <summary>Tick from which the free reward may be asked for again.</summary>
    public int NextRewardTick { get; set; } = -1;
}
