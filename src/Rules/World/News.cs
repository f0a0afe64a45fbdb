using System.Text.Json.Serialization;
using Mistvale.Core;

namespace Mistvale.World;

/// <summary>
/// Something that the player should know though he has not asked. Raise it with <see cref="Realm.Tell"/>; it holds
/// nothing up, and is shown as soon as nobody fights or talks.
/// </summary>
public sealed record News(string Text)
{
    /// <summary>What tells more. Its button wears a badge until the player has looked.</summary>
    public NoticeSlot? Badge { get; init; }

    /// <summary>A step of the story, say: it is read in the middle of the screen, and put away by hand.</summary>
    public bool WantsReading { get; init; }

    /// <summary>Whoever hears it had better go and look.</summary>
    public bool IsAlarm { get; init; }

    /// <summary>Where it happened. The place is marked on the map until the player has looked.</summary>
    public string? Place { get; init; }

    /// <summary>What to do about it. Whoever is about to isn't told.</summary>
    public string? Advice { get; init; }

    [JsonIgnore]
    public string InFull => $"{Text}\n\n{Advice}".TrimEnd();

    /// <summary>What it is about: a task, say. Once that is over, nobody reads of it any more: see <see cref="Realm.Untell"/>.</summary>
    public string? Subject { get; init; }

    /// <summary>The stores that it calls too full. It leads to the builders.</summary>
    public IReadOnlyList<Stock>? Stores { get; init; }

    /// <summary>Who sits where, line by line. A line is true for as long as that is.</summary>
    public IReadOnlyList<Holding>? Holdings { get; init; }
}

/// <summary>A place, who has it, and who has come for it.</summary>
public sealed record Holding(string Place, string? Owner, string? Attacker);
