using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>A lost book, and the master who holds it and waits to be challenged for it.</summary>
public sealed class PendingDuel
{
    /// <summary>The book at stake.</summary>
    public required string BookId { get; init; }

    /// <summary>The master who has it; none while it is still out on the road.</summary>
    public string? MasterId { get; set; }

    /// <summary>How many times as strong the master fights: 2 for whoever of the own hall has had the book from the first day.</summary>
    public int Strength { get; set; } = 1;

    /// <summary>The hero holds it in his hands, and has not said what becomes of it.</summary>
    public bool IsInHand { get; set; }

    /// <summary>The hero kept the book and has yet to tell the leader.</summary>
    public bool ReportDue { get; set; }

    /// <summary>Nobody has to look for it any more: the hero brings it home, or somebody sits and reads it.</summary>
    [JsonIgnore]
    public bool IsFound => ReportDue || MasterId is not null;
}
