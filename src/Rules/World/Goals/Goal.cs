using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>One of the seventeen goals of a life.</summary>
public sealed class Goal
{
    public required GoalKind Kind { get; init; }

    /// <summary>1 to 5 for ranks, 1 to 3 for the others.</summary>
    public required int Level { get; init; }

    public GoalState State { get; set; }

    [JsonIgnore]
    public int JadeReward => (Kind, Level) switch
    {
        (GoalKind.Rank, _) => 200 * Level,
        (GoalKind.Places, 1) => 600,
        (GoalKind.Places, 2) => 1000,
        (GoalKind.Places, _) => 1500,
        (_, 1) => 400,
        (_, 2) => 600,
        _ => 1000,
    };

    /// <summary>Grade of the piece of gear that comes with the jade.</summary>
    [JsonIgnore]
    public int GearGrade => Kind == GoalKind.Rank ? Math.Max(1, Level - 1) : Level + 1;
}
