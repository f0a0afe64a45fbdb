namespace Mistvale.World;

/// <summary>What a goal counts.</summary>
public enum GoalKind
{
    /// <summary>A rank in the hero's faction.</summary>
    Rank = 0,

    /// <summary>Places held, by size.</summary>
    Places = 1,
    MarkedUnit = 2,
    FreeForAll = 3,
    DuelSeries = 4,
}
