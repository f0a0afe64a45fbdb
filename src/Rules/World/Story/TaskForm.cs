namespace Mistvale.World;

/// <summary>What a task asks and pays, in one of the forms that it may take.</summary>
public class TaskForm
{
    /// <summary>Where it is done; anywhere when none is named.</summary>
    public string? Place { get; set; }

    /// <summary>Units to beat, by id, template or faction.</summary>
    public Dictionary<string, int>? Foes { get; set; }

    public Dictionary<string, int>? Items { get; set; }

    public Dictionary<RewardKind, int> Pays { get; set; } = [];

    /// <summary>The level at which the hero is trusted with it.</summary>
    public int MinLevel { get; set; } = 1;
}
