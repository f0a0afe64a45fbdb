using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>What there is to take home from a tale, at the gentlest telling.</summary>
/// <param name="Lesson">Hit points or one attribute, each with its own gain; those at 0 are not offered.</param>
/// <param name="Grade">How good the keepsake is.</param>
/// <param name="Pay">Lots, and jade in units of 500.</param>
/// <param name="Keepsakes">Weapons to choose from. A coat stands for anything to hide behind.</param>
public sealed record ChallengeRewards(CoreStats Lesson, int Grade, float Pay, params IReadOnlyList<ItemKind> Keepsakes);
