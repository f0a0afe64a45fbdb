namespace Mistvale.World;

/// <summary>One plain task or job of the task table.</summary>
public sealed class TaskRow : TaskForm
{
    public required string Id { get; init; }

    /// <summary>Other forms, of which one is drawn. The last is for heroes above level 34.</summary>
    public IReadOnlyList<TaskForm> Forms { get; set; } = [];

    /// <summary>It is done at the seat of the hero's own faction.</summary>
    public bool AtHome { get; set; }

    /// <summary>Places of which any will do.</summary>
    public IReadOnlyList<string> Places { get; set; } = [];

    public Deed? Deed { get; set; }

    /// <summary>How often the deed is asked for.</summary>
    public int Count { get; set; } = 1;

    /// <summary>Pays all of what is named, not three fifths of the goods.</summary>
    public bool InFull { get; set; }

    /// <summary>What a contest pays by its success.</summary>
    public IReadOnlyList<RewardKind> Contest { get; set; } = [];

    /// <summary>Given when it is taken on.</summary>
    public Dictionary<RewardKind, int> Advance { get; set; } = [];

    /// <summary>The rank that its words speak of.</summary>
    public int Rank { get; set; }

    public bool Quiet { get; set; }

    /// <summary>May come into the list by itself.</summary>
    public bool Filed { get; set; }

    /// <summary>
    /// Taking it on lets the factions march, so that there is a place to win: true when nobody holds one,
    /// false when nobody fights for one.
    /// </summary>
    public bool? Marches { get; set; }

    /// <summary>A marked bystander may ask for it.</summary>
    public bool Errand { get; set; }

    /// <summary>Townsfolk who ask for it.</summary>
    public IReadOnlyList<string> Givers { get; set; } = [];

    /// <summary>Members who give this job: 0 for low ranks, 1 for middle ones, 2 for high ones.</summary>
    public IReadOnlyList<int> Bands { get; set; } = [];

    /// <summary>Ticks that a job takes; 0 for a task.</summary>
    public int Ticks { get; set; }

    /// <summary>Hit points that an unlucky tick of work costs.</summary>
    public int Injury { get; set; }

    /// <summary>What a lucky tick of work brings.</summary>
    public WorkLuck? Luck { get; set; }

    /// <summary>The good that each tick of work yields for a wage.</summary>
    public RewardKind? Yields { get; set; }
}
