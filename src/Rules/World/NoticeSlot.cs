namespace Mistvale.World;

/// <summary>News that a button of the hub shows with a badge until the player has looked.</summary>
public enum NoticeSlot
{
    Manuals = 0,
    Consumables = 1,
    GoalsFirst = 2,
    GoalsSecond = 3,
    GoalsThird = 4,
    Stayers = 5,
    Gear = 6,
    Skills = 7,
    StoryTasks = 8,
    Commissions = 9,
    RankingReward = 10,
    Succession = 11,
    Children = 12,
    Friends = 13,
    Ancestors = 14,
    GearSash = 15,
    GearBracer = 16,
    GearPendant = 17,
    Stores = 18,

    /// <summary>A skill has come for which no place in a fight was free; tempers and habits follow in the order of their kinds.</summary>
    SpareMoves = 19,
    SpareTempers = 20,
    SpareHabits = 21,
}
