namespace Mistvale.World;

/// <summary>A faction member of note who may side with the outcasts.</summary>
public sealed class Notable
{
    public required string UnitId { get; init; }

    public NotableState State { get; set; }

    public int Level { get; set; }
}

public enum NotableState
{
    Unknown = 0,
    Known = 1,

    /// <summary>Takes no further part.</summary>
    Retired = 2,
}
