using Mistvale.Skills;

namespace Mistvale.World;

/// <summary>Which news the player has not seen yet.</summary>
public sealed class Notices
{
    private readonly SortedSet<NoticeSlot> raised = [];

    public event Action<NoticeSlot>? Changed;

    /// <summary>All that tell of something new to wear.</summary>
    public static NoticeSlot[] OfGear { get; } = [NoticeSlot.GearSash, NoticeSlot.GearBracer, NoticeSlot.GearPendant];

    /// <summary>All that tell of a skill which isn't carried.</summary>
    public static NoticeSlot[] OfSkills { get; } = [NoticeSlot.Skills, NoticeSlot.SpareMoves, NoticeSlot.SpareTempers, NoticeSlot.SpareHabits];

    /// <summary>Where it shows that a skill of the kind has come and isn't carried.</summary>
    public static NoticeSlot SlotOf(SkillCategory category) =>
        category == SkillCategory.Learning ? NoticeSlot.Skills : NoticeSlot.SpareMoves + (int)category;

    /// <summary>The raised ones, in their order.</summary>
    public IEnumerable<NoticeSlot> Raised => raised;

    public bool this[NoticeSlot slot]
    {
        get => raised.Contains(slot);
        set
        {
            if (value ? raised.Add(slot) : raised.Remove(slot))
                Changed?.Invoke(slot);
        }
    }
}
