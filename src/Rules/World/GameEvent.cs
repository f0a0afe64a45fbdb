using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>
/// Something that the hero has been asked to do: a step of the story, an errand, or a job that is worked
/// off tick by tick. It stores what it asks and pays; its words are written anew from its id after each load.
/// </summary>
public sealed class GameEvent
{
    public required string Id { get; init; }

    /// <summary>Which of its forms an errand took when it was drawn.</summary>
    public int Variant { get; set; }

    /// <summary>Where it is done: a place of the map, or a faction for its seat.</summary>
    public string? Place { get; set; }

    /// <summary>Places of which any will do, when there is no single one.</summary>
    public List<string> PlaceChoices { get; set; } = [];

    /// <summary>The unit that it is about.</summary>
    public string? UnitId { get; set; }

    /// <summary>The faction set against the hero.</summary>
    public string? FoeFaction { get; set; }

    /// <summary>The rank that its words speak of.</summary>
    public int Rank { get; set; }

    /// <summary>A job of a fixed number of ticks; else a task in the list.</summary>
    public bool IsCommission { get; set; } = true;

    /// <summary>Taking it on is announced.</summary>
    public bool Announce { get; set; } = true;

    /// <summary>Made when a step of the story ends: go home and hear what comes next.</summary>
    public bool IsReturnHome { get; set; }

    public List<Reward> Rewards { get; set; } = [];

    /// <summary>What a contest pays by its success; takes the place of <see cref="Rewards"/>.</summary>
    public List<RewardKind> ScaledReward { get; set; } = [];

    /// <summary>Factions whose sides must be beaten at the place.</summary>
    public List<string> FactionsToBeat { get; set; } = [];

    /// <summary>Units still to beat, by template or by id.</summary>
    public Dictionary<string, int>? UnitsToBeat { get; set; }

    public Dictionary<string, int>? ItemsToBring { get; set; }

    /// <summary>How often something is still to be done.</summary>
    public int Count { get; set; }

    /// <summary>Ticks of work left in a job.</summary>
    public int TicksLeft { get; set; }

    public int MinLevel { get; set; } = 1;

    public int MinRank { get; set; }

    /// <summary>A step of the main story. There is one at a time, last in the list, and it cannot be dropped.</summary>
    [JsonIgnore]
    public bool IsStory => Id.StartsWith("story.", StringComparison.Ordinal);

    /// <summary>Who offers it; none for what comes from nowhere in particular.</summary>
    [JsonIgnore]
    public IEventGiver? Giver { get; set; }

    [JsonIgnore]
    public string Title { get; set; } = "";

    /// <summary>What the task list says.</summary>
    [JsonIgnore]
    public string Description { get; set; } = "";

    /// <summary>What the giver says.</summary>
    [JsonIgnore]
    public string OfferText { get; set; } = "";

    /// <summary>What the rewards come to, in words.</summary>
    [JsonIgnore]
    public string RewardText => throw new NotImplementedException();
}
