namespace Mistvale.World;

/// <summary>Bouts, ladders and contests of this life.</summary>
public sealed class Contests
{
    /// <summary>Duels won in the town tasks.</summary>
    public int TownDuelsWon { get; set; }

    /// <summary>Rival-faction tasks done; picks the tier of target places.</summary>
    public int RivalTasksDone { get; set; }

    public bool DuelSeriesHeld { get; set; }

    public bool FreeForAllHeld { get; set; }

    public bool MarkedPieceHeld { get; set; }

    /// <summary>The hero has been to the contest that is held there, as who he is now.</summary>
    public bool WasAt(string place) => place switch
    {
        PlaceIds.AnvilFair => FreeForAllHeld,
        PlaceIds.MagpieWood => MarkedPieceHeld,
        _ => DuelSeriesHeld,
    };

    /// <summary>Rungs won on the ladder of twenty.</summary>
    public int LadderStep { get; set; }

    /// <summary>Who stands on the ladder's steps, by id, as it was when the hero first looked up.</summary>
    public List<string> LadderOrder { get; set; } = [];

    /// <summary>Tales that were heard to their end, and how hard the last time was, from 0 to 2.</summary>
    public Dictionary<string, int> TrialStages { get; set; } = [];

    /// <summary>A tale's lesson or keepsake that the hero has yet to choose.</summary>
    public TaleGift? TaleGift { get; set; }

    /// <summary>Draws of a contested place.</summary>
    public int PlaceDraws { get; set; }

    public PendingDuel? PendingDuel { get; set; }

    /// <summary>What today's duels with other players' heroes have brought.</summary>
    public DuelDay DuelDay { get; set; } = new();
}
