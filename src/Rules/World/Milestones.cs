using System.Text.Json.Serialization;
using Mistvale.Core;

namespace Mistvale.World;

/// <summary>What this life has reached, once and for all.</summary>
public sealed class Milestones
{
    /// <summary>All other factions are subdued.</summary>
    public bool Victory { get; set; }

    /// <summary>The outcasts' seat was taken.</summary>
    public bool SeatBattleWon { get; set; }

    /// <summary>The outcasts raid no more.</summary>
    [JsonPropertyName("timedEventsBlocked")]
    public bool UnlitStayAway { get; set; }

    /// <summary>An early hero may hand over.</summary>
    public bool SuccessionEarned { get; set; }

    /// <summary>The player paid jade to hand over.</summary>
    public bool SuccessionPaid { get; set; }

    /// <summary>The opening of a later life still has to run.</summary>
    public bool OpeningStoryPending { get; set; } = true;

    /// <summary>The hero knew which end to hold, and has not been asked again.</summary>
    public bool LessonSkipped { get; set; }

    /// <summary>The player has opened a unit's details.</summary>
    public bool UnitInfoSeen { get; set; }

    /// <summary>What the stores have had no more room for. The player is told of each once.</summary>
    public HashSet<Stock> StoresFilled { get; set; } = [];

    /// <summary>Ids of what a newcomer has been told.</summary>
    public HashSet<string> LessonsHeard { get; set; } = [];
}
