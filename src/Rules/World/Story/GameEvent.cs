using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>
/// Something that the hero has taken on: a step of the story, an errand, or a job that is worked off tick
/// by tick. It keeps what it still asks and what it pays; all else stands with its <see cref="EventKind"/>.
/// </summary>
public sealed class GameEvent
{
    private const string StoryPrefix = "story.";

    public required string Id { get; init; }

    /// <summary>Which of its forms it took, from 1; 0 when it has only one.</summary>
    public int Variant { get; set; }

    /// <summary>Where it is done: a place of the map, or a faction for its seat.</summary>
    public string? Place { get; set; }

    /// <summary>On the way home: the step of the story that lies behind him.</summary>
    public string? After { get; set; }

    /// <summary>Which of its forms that step took.</summary>
    public int AfterVariant { get; set; }

    /// <summary>The unit that it is about.</summary>
    public string? UnitId { get; set; }

    /// <summary>The faction set against the hero.</summary>
    public string? FoeFaction { get; set; }

    /// <summary>The rank that its words speak of.</summary>
    public int Rank { get; set; }

    /// <summary>A job of a fixed number of ticks; else a task in the list.</summary>
    public bool IsCommission { get; set; }

    public List<Reward> Rewards { get; set; } = [];

    /// <summary>Units still to beat, by id, template or faction; none when it asks for no fight.</summary>
    public Dictionary<string, int>? UnitsToBeat { get; set; }

    public Dictionary<string, int>? ItemsToBring { get; set; }

    /// <summary>Some of several of a kind are found or beaten.</summary>
    public bool IsBegun { get; set; }

    /// <summary>Factions whose sides must all be beaten at the place.</summary>
    public List<string> FactionsToBeat { get; set; } = [];

    /// <summary>How often its deed is still to be done.</summary>
    public int Count { get; set; }

    /// <summary>How often the hero has tried it and lost.</summary>
    public int Defeats { get; set; }

    /// <summary>Ticks of work left in a job.</summary>
    public int TicksLeft { get; set; }

    /// <summary>Who offers it; forgotten once it is taken on.</summary>
    [JsonIgnore]
    public IEventGiver? Giver { get; set; }

    /// <summary>A step of the main story. There is one at a time, last in the list, and it cannot be dropped.</summary>
    [JsonIgnore]
    public bool IsStory => Id.StartsWith(StoryPrefix, StringComparison.Ordinal);

    /// <summary>Between two steps of the story: go home and hear what comes next.</summary>
    [JsonIgnore]
    public bool IsReturnHome => Id == EventIds.WayHome;

    /// <summary>It asked for fights or things, and has them all.</summary>
    [JsonIgnore]
    public bool IsFulfilled =>
        (UnitsToBeat ?? ItemsToBring) is not null && UnitsToBeat is null or { Count: 0 } && ItemsToBring is null or { Count: 0 };
}
