namespace Mistvale.Battle;

/// <summary>Whether a hit passes over the tempers and habits of both units.</summary>
[Flags]
public enum SlotRule
{
    None = 0,
    PassesTemper = 1,
    PassesHabit = 2,
    PassesBoth = PassesTemper | PassesHabit,
}
