/*
 * Turns a notice slot into the sentence that explains its badge, by a plain lookup without state.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a badge wants, for whoever points at it.</summary>
public static class NoticeWords
{
    /// <summary>
    /// Slots that share a sentence share an arm, as the three goal slots do. Whatever is not listed
    /// falls to the last arm and is announced as a new skill, so a slot of another kind needs an
    /// arm of its own.
    /// </summary>
    public static string Of(NoticeSlot slot) => slot switch
    {
        NoticeSlot.Manuals => HubTexts.NewBook,
        NoticeSlot.Consumables => HubTexts.NewThingForHome,
        NoticeSlot.GoalsFirst or NoticeSlot.GoalsSecond or NoticeSlot.GoalsThird => HubTexts.NewPrize,
        NoticeSlot.Stayers => HubTexts.NewCompanions,
        NoticeSlot.StoryTasks => HubTexts.NewTask,
        NoticeSlot.Commissions => HubTexts.NoMoreJobs,
        NoticeSlot.RankingReward => HubTexts.NewThanks,
        NoticeSlot.Succession => HubTexts.MayHandOn,
        NoticeSlot.Children => HubTexts.NewChild,
        NoticeSlot.Friends => HubTexts.NewFriend,
        NoticeSlot.Ancestors => HubTexts.NewAncestors,
        NoticeSlot.Gear or NoticeSlot.GearSash or NoticeSlot.GearBracer or NoticeSlot.GearPendant => HubTexts.NewGear,
        NoticeSlot.Stores => HubTexts.StoresFull,
        _ => HubTexts.NewSkill,
    };
}
