namespace Mistvale.World;

/// <summary>The file of the story's order, plain tasks and jobs.</summary>
public sealed class TaskTable
{
    public required StorySchedule Story { get; init; }

    /// <summary>The Twelve Lost Books.</summary>
    public required IReadOnlyList<string> LostBooks { get; init; }

    /// <summary>What the prize chest holds.</summary>
    public required IReadOnlyList<string> Prizes { get; init; }

    public required IReadOnlyList<TaskRow> Tasks { get; init; }
}
