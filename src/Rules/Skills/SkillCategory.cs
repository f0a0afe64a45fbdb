namespace Mistvale.Skills;

/// <summary>Where a skill is carried: three moves, one temper, one habit; learnings are never carried.</summary>
public enum SkillCategory
{
    Move = 0,
    Temper = 1,
    Habit = 2,
    Learning = 3,
}
