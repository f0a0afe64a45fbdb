using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What a task pays, in pictures and numbers.</summary>
public sealed class RewardIcons : Grid
{
    public RewardIcons()
    {
        Columns = 4;
        CellSize = new(98, 28);
        Spacing = new(4, 4);
    }

    public void Show(IReadOnlyList<Reward> rewards)
    {
        Clear();
        foreach (var reward in rewards)
            Add(new AmountTag(IconOf(reward.Kind), reward.Amount > 0 ? reward.Amount.ToString("N0") : EventBook.NameOf(reward.Kind), EventBook.NameOf(reward.Kind)));
    }

    private static string IconOf(RewardKind kind) => kind switch
    {
        RewardKind.FactionTask => "icons/value.standing",
        RewardKind.Experience => "icons/sign.star",
        RewardKind.Prizes => "icons/menu.treasure",
        _ => Icons.Of((Stock)kind),
    };
}
