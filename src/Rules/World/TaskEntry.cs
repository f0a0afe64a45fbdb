using System.Text.Json.Serialization;

namespace Mistvale.World;

/// <summary>One of the seventeen goals of a life.</summary>
public sealed class TaskEntry
{
    public required TaskKind Kind { get; init; }

    public required int Level { get; init; }

    public TaskState State { get; set; }

    [JsonIgnore]
    public int JadeReward => throw new NotImplementedException();

    /// <summary>Grade of the piece of gear that comes with the jade.</summary>
    [JsonIgnore]
    public int GearGrade => throw new NotImplementedException();
}
