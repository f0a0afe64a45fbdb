namespace Mistvale.World;

/// <summary>One day of duels. A new day begins with nothing.</summary>
public sealed class DuelDay
{
    /// <summary>Which day it was, in the player's calendar.</summary>
    public int Day { get; set; }

    public int BestScore { get; set; }

    /// <summary>Marks that were paid, from 0.</summary>
    public HashSet<int> Claimed { get; set; } = [];

    /// <summary>The hero was left for others, and paid for.</summary>
    public bool HasLeftHero { get; set; }
}
