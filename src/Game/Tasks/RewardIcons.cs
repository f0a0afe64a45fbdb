/*
 * Turns a list of rewards into a grid of tags, each with icon, words and the name of its kind.
 * Show replaces the former tags, so one grid can serve task after task.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a task pays, each with its picture.</summary>
public sealed class RewardIcons : Grid
{
    public RewardIcons()
    {
        // Only the starting value; TaskCard.RewardsInRow can set another.
        Columns = 2;
        CellSize = new(172, 28);
        Spacing = new(4, 4);
    }

    public void Show(IReadOnlyList<Reward> rewards)
    {
        Clear();
        foreach (var reward in rewards)
            Add(new AmountTag(IconOf(reward.Kind), WordsFor(reward), EventBook.NameOf(reward.Kind)));
    }

    /// <summary>
    /// The faction case stands first, so its amount is never written out. Others show a number only
    /// above 0: 1500 gives "1,500" and the name, 0 the name alone.
    /// </summary>
    private static string WordsFor(Reward reward) => reward switch
    {
        { Kind: RewardKind.FactionTask } => TaskScreenTexts.GoodWord,
        { Amount: > 0 } => $"{reward.Amount:N0} {EventBook.NameOf(reward.Kind)}",
        _ => EventBook.NameOf(reward.Kind),
    };

    /// <summary>
    /// Kinds not named here are cast to Stock by number, so the two enums must agree on those
    /// values. A new kind without a stock of the same number needs a case of its own.
    /// </summary>
    private static string IconOf(RewardKind kind) => kind switch
    {
        RewardKind.FactionTask => "icons/value.standing",
        RewardKind.Experience => "icons/sign.star",
        RewardKind.Prizes => "icons/menu.treasure",
        _ => Icons.Of((Stock)kind),
    };
}
