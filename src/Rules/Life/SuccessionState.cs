using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>An heir on the way from one life to the next, with all that the old life hands on.</summary>
public sealed class SuccessionState
{
    /// <summary>The progress that ended.</summary>
    public required SaveData Previous { get; init; }

    public required Unit Heir { get; init; }

    public required IReadOnlyList<Unit> Ancestors { get; init; }

    /// <summary>How the line is told.</summary>
    public required string Caption { get; init; }
}
