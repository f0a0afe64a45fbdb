using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>Bouts, tales, steps and contests of this life.</summary>
public sealed class Contests
{
    private static readonly string[] Places = [PlaceIds.NoonStone, PlaceIds.AnvilFair, PlaceIds.MagpieWood];

    /// <summary>Duels won in the town tasks.</summary>
    public int TownDuelsWon { get; set; }

    /// <summary>Sightings of lost books that the hero followed; each leads to a harder place.</summary>
    [JsonPropertyName("rivalTasksDone")]
    public int LostBooksSought { get; set; }

    public bool DuelSeriesHeld { get; set; }

    public bool FreeForAllHeld { get; set; }

    [JsonPropertyName("markedPieceHeld")]
    public bool MarkedUnitHeld { get; set; }

    /// <summary>The hero has been to the contest that is held there, as who he is now.</summary>
    public bool WasAt(string place) => place switch
    {
        PlaceIds.AnvilFair => FreeForAllHeld,
        PlaceIds.MagpieWood => MarkedUnitHeld,
        _ => DuelSeriesHeld,
    };

    /// <summary>Where he has not been yet.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> Missed => [.. Places.Where(place => !WasAt(place))];

    /// <summary>Whoever has become somebody else is welcome again at all three.</summary>
    public void InviteAnew() => DuelSeriesHeld = FreeForAllHeld = MarkedUnitHeld = false;

    /// <summary>How many of the Twenty Steps are won.</summary>
    [JsonPropertyName("ladderStep")]
    public int GauntletStep { get; set; }

    /// <summary>Who stands on the Twenty Steps, by id, as it was when the hero first looked up.</summary>
    [JsonPropertyName("ladderOrder")]
    public List<string> GauntletOrder { get; set; } = [];

    /// <summary>Tales that were heard to their end, and how hard the last time was, from 0 to 2.</summary>
    [JsonPropertyName("trialStages")]
    public Dictionary<string, int> TaleStages { get; set; } = [];

    /// <summary>A tale's lesson or keepsake that the hero has yet to choose.</summary>
    public TaleGift? TaleGift { get; set; }

    /// <summary>Draws of a contested place.</summary>
    public int PlaceDraws { get; set; }

    /// <summary>How often the hero has lost a fight since he last won it, by what was fought for.</summary>
    public OrderedDictionary<string, int> Defeats { get; set; } = [];

    public PendingDuel? PendingDuel { get; set; }

    /// <summary>What today's duels with other players' heroes have brought.</summary>
    public DuelDay DuelDay { get; set; } = new();
}
