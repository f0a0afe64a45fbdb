using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>What this life has taken on, and how far its story is told.</summary>
public sealed class TaskLog
{
    /// <summary>Next entry of the story's schedule.</summary>
    public int StoryPosition { get; set; }

    /// <summary>Step of the story that was told and has not been taken on yet.</summary>
    public string? OpenStep { get; set; }

    /// <summary>The story takes its longer road, with promotions, duties and contests between the steps.</summary>
    public bool TakesLongRoad { get; set; }

    /// <summary>Tasks in the order in which they were taken on; the step of the story comes last.</summary>
    [JsonIgnore]
    public List<GameEvent> Active { get; init; } = [];

    /// <summary>Jobs by id.</summary>
    [JsonIgnore]
    public Dictionary<string, GameEvent> Commissions { get; init; } = [];

    [JsonIgnore]
    public List<Goal> Goals { get; init; } = [];

    /// <summary>Tick at which a wish was last granted, by task.</summary>
    public Dictionary<string, int> Granted { get; set; } = [];

    /// <summary>The visit that is announced: who comes, and the ticks until then.</summary>
    [JsonPropertyName("timedEventId")]
    public string? VisitorsId { get; set; }

    [JsonPropertyName("timedEventTicks")]
    public int TicksToVisit { get; set; }
}
