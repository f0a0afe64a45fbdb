namespace Mistvale.Skills;

/// <summary>Where a skill is carried: three moves, one temper, one habit; learnings are never carried.</summary>
public enum SkillCategory
{
    /// <summary>A move.</summary>
    Action = 0,
    Temper = 1,
    Habit = 2,

    /// <summary>A learning.</summary>
    Special = 3,
}
