namespace Mistvale.World;

/// <summary>What a task can pay with.</summary>
public enum RewardKind
{
    Grain,
    Silver,
    Iron,
    Herbs,
    Lore,
    Merit,

    /// <summary>Counts towards the next rank in the faction.</summary>
    FactionTask,
    Experience,

    /// <summary>Things out of the prize chest, more for a better place.</summary>
    Prizes,
}
