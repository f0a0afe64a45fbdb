using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>What there is to take home from a tale, at its gentlest telling. A truer one gives twice or three times as much.</summary>
/// <param name="Lesson">Hit points or one attribute, each with its own gain; those at 0 are not offered.</param>
/// <param name="Grade">How good the keepsake is.</param>
/// <param name="Pay">Lots, and jade in units of 500.</param>
/// <param name="Keepsakes">Weapons to choose from. A coat stands for anything to hide behind.</param>
public sealed record ChallengeRewards(CoreStats Lesson, int Grade, float Pay, params IReadOnlyList<ItemKind> Keepsakes)
{
    private const int JadeUnit = 500;

    private static readonly Dictionary<string, ChallengeRewards> ByTale = new()
    {
        [Tales.KingsBirthday] = new(new(100, 20, 0, 0, 0), Grade: 3, Pay: 1, ItemKind.Fan, ItemKind.Bow),
        [Tales.LastPerformance] = new(new(0, 25, 25, 25, 25), Grade: 3, Pay: 1.5f, ItemKind.Sabre, ItemKind.Maul),
        [Tales.SameManThrice] = new(new(0, 0, 25, 25, 25), Grade: 3, Pay: 1.5f, ItemKind.Lance, ItemKind.Bow),
        [Tales.LeakingTower] = new(new(150, 25, 0, 25, 25), Grade: 3, Pay: 1.5f, ItemKind.Sabre, ItemKind.Maul),
        [Tales.TwoLamps] = new(new(300, 50, 0, 50, 50), Grade: 4, Pay: 2.5f, ItemKind.Chain, ItemKind.Fan),
        [Tales.Lakebottom] = new(new(450, 80, 100, 80, 80), Grade: 4, Pay: 3.2f, ItemKind.Coat, ItemKind.Lance, ItemKind.Bow),
    };

    public static ChallengeRewards Of(string tale) => ByTale[tale];

    public int LotsAt(int difficulty) => (int)(Pay * (difficulty + 1));

    public int JadeAt(int difficulty) => (int)(Pay * JadeUnit * (difficulty + 1));
}
