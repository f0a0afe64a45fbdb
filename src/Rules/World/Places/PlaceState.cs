using System.Text.Json.Serialization;
using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What changes about a place, and is saved.</summary>
public sealed class PlaceState
{
    /// <summary>Id of the place; a seat has its faction's.</summary>
    public required string Id { get; init; }

    /// <summary>What never changes about it; none for battles that have no place of their own.</summary>
    [JsonIgnore]
    public Place? Place { get; internal set; }

    /// <summary>Faction that holds it.</summary>
    public string? Owner { get; set; }

    /// <summary>A second faction that fights for it.</summary>
    public string? Attacker { get; set; }

    [JsonIgnore]
    public bool IsContested => Attacker is not null;

    [JsonIgnore]
    public Holding Holding => new(Id, Owner, Attacker);

    /// <summary>How many of its crowd are left; they grow back.</summary>
    public int Defenders { get; set; } = GameConstants.PlaceStockCap;

    /// <summary>Things that lie about; they grow back.</summary>
    public int Treasures { get; set; } = GameConstants.PlaceStockCap;

    /// <summary>It can be owned, and its counts are in use.</summary>
    [JsonIgnore]
    public bool IsOrdinary => Place?.Kind == PlaceKind.Site;

    public SiegeState Siege { get; set; }

    public int SiegeTicksLeft { get; set; }

    /// <summary>Treasure bearers still to come; in a town, people with an errand who step up by themselves.</summary>
    [JsonPropertyName("chestsLeft")]
    public int EncountersLeft { get; set; }

    /// <summary>Those that he has met.</summary>
    [JsonPropertyName("chestsTaken")]
    public int EncountersHad { get; set; }

    /// <summary>Jobs that people here have to give in a life, and from which one learns.</summary>
    [JsonPropertyName("serviceUsesLeft")]
    public int TeachingJobsLeft { get; set; }

    /// <summary>Once those are done, a few things break each month.</summary>
    public int OddJobsLeft { get; set; }

    [JsonIgnore]
    public int JobsLeft => TeachingJobsLeft + OddJobsLeft;

    /// <summary>Something has happened here that the player has not looked at yet.</summary>
    public bool HasNews { get; set; }

    [JsonIgnore]
    public int SizeClass => Place?.Size ?? 1;

    [JsonIgnore]
    public int RequiredLevel => Place?.Level ?? 1;

    /// <summary>The state of a place that nobody has touched yet.</summary>
    public static PlaceState Untouched(string id, Place? place)
    {
        var state = new PlaceState { Id = id, Place = place };
        (state.EncountersLeft, state.TeachingJobsLeft) = state.IsOrdinary ? (3, 0) : (5, 30);
        return state;
    }

    public bool IsHeldBy(string? faction) => faction is not null && Owner == faction;

    /// <summary>The same, and nobody disputes it.</summary>
    public bool IsHeldInPeaceBy(string? faction) => IsHeldBy(faction) && !IsContested;

    /// <summary>Adds while there is room, takes while there is something.</summary>
    public void AddDefenders(int change) => Defenders = Changed(Defenders, change);

    /// <summary>Adds while there is room, takes while there is something.</summary>
    public void AddTreasures(int change) => Treasures = Changed(Treasures, change);

    /// <summary>Gives one of the jobs away, first those from which one learns.</summary>
    public void TakeJob()
    {
        if (TeachingJobsLeft > 0)
            TeachingJobsLeft--;
        else
            OddJobsLeft--;
    }

    /// <summary>A month is over. Where people live, and everything is done, it doesn't stay so.</summary>
    public void EndMonth()
    {
        const int OddJobsInAMonth = 3;
        if (!IsOrdinary && TeachingJobsLeft < 1)
            OddJobsLeft = OddJobsInAMonth;
    }

    /// <summary>Grows both back by so many, as far as there is room.</summary>
    public void Grow(int steps)
    {
        Defenders = Grown(Defenders, steps);
        Treasures = Grown(Treasures, steps);
    }

    private static int Grown(int count, int steps) => Math.Max(count, Math.Min(count + steps, GameConstants.PlaceStockCap));

    private static int Changed(int count, int change) =>
        (change < 1 ? count > 0 : count < GameConstants.PlaceStockCap) ? count + change : count;
}
