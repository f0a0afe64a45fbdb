using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>How far the party's journey has come: a game of its own, with a purse of its own.</summary>
public sealed class PartyProgress
{
    private const int MostCoins = Team.MostMoney;

    /// <summary>A coin balance or the cycle changed.</summary>
    public event Action<Message>? Changed;

    /// <summary>Who travels; none before the first journey.</summary>
    [JsonIgnore]
    public Team? Team { get; set; }

    /// <summary>The journey was being told when the life was saved; it opens there again.</summary>
    public bool IsBeingTold { get; set; }

    /// <summary>What its leader took up last from the party's bag; he draws it again in the next fight.</summary>
    public string? WeaponInHand { get; set; }

    public int Coins { get; set; }

    /// <summary>Each doubles what one long trip yields.</summary>
    public int Tickets { get; set; }

    /// <summary>One more each time all twelve halls are beaten.</summary>
    public int Cycle { get; set; }

    /// <summary>Taken on the road since the first evening, of all journeys. Each brings something else.</summary>
    public int Steps { get; set; }

    /// <summary>Halls beaten in this cycle.</summary>
    public List<string> ClearedGroups { get; set; } = [];

    /// <summary>Which of the long trips is under way, and until which second of real time; 0 for none.</summary>
    public int Trip { get; set; }

    public bool IsTripDoubled { get; set; }

    public long TripEnd { get; set; }

    /// <summary>Second of real time from which somebody by the road has something for the party again.</summary>
    public long RewardAt { get; set; }

    /// <summary>What lies on a smith's anvil for the party, how many copies have gone into it, and until when.</summary>
    public string? ForgedItem { get; set; }

    public int ForgedCopies { get; set; }

    public long ForgeEnd { get; set; }

    /// <summary>The first parcel for coins comes only once.</summary>
    public bool HasFirstParcel { get; set; }

    /// <summary>Halls that have laid their table for losers in this cycle.</summary>
    public List<string> ConsolingHalls { get; set; } = [];

    /// <summary>The roads are bad: the next journey eats half as much again.</summary>
    public bool TravelSurcharge { get; set; }

    /// <summary>Which fight of a hall's series comes next, counted from 1; 0 while no hall was challenged.</summary>
    public int HallBout { get; set; }

    /// <summary>The hall from whose table of prizes the party has yet to pick.</summary>
    public string? PrizeHall { get; set; }

    /// <summary>Stage of the arena's paid series, and the best one ever.</summary>
    public int SeriesStage { get; set; }

    public int BestSeriesStage { get; set; }

    /// <summary>What the next entry costs today.</summary>
    public int SeriesFee { get; set; }

    public DateOnly? SeriesFeeDay { get; set; }

    public string? SeriesOpponents { get; set; }

    /// <summary>May fall below zero; never rises above the most that a purse holds.</summary>
    public int AddCoins(int amount)
    {
        Coins = (int)Math.Min(MostCoins, (long)Coins + amount);
        Changed?.Invoke(new PartyCoinsChanged(Coins));
        return Coins;
    }

    public int AddTickets(int amount) => Tickets = Math.Max(0, Tickets + amount);

    public void AddCycle()
    {
        Cycle++;
        Changed?.Invoke(new PartyCycleChanged(Cycle));
    }

    /// <summary>Forgets everything; the next journey is the first one.</summary>
    public void Reset()
    {
        (Coins, Tickets, Cycle) = (0, 0, 0);
        (Trip, TripEnd, RewardAt, HallBout) = (0, 0, 0, 0);
        (ForgedItem, ForgedCopies, ForgeEnd) = (null, 0, 0);
        IsTripDoubled = TravelSurcharge = HasFirstParcel = false;
        (SeriesStage, BestSeriesStage, SeriesFee) = (0, 0, 0);
        (SeriesFeeDay, SeriesOpponents, PrizeHall, WeaponInHand) = (null, null, null, null);
        ClearedGroups.Clear();
        ConsolingHalls.Clear();
        AddCoins(0);
        Changed?.Invoke(new PartyCycleChanged(Cycle));
    }

    public void ReachSeriesStage(int stage)
    {
        SeriesStage = stage;
        BestSeriesStage = Math.Max(BestSeriesStage, stage);
    }
}
