using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>
/// Whom an invitation to a fight is about: what the strongest who may come is worth, how many there are, and how many
/// of them the hero meets at once. Whoever invites asks the rule that sends them.
/// </summary>
public sealed record Opposition(int Strongest, int Count, int AtOnce)
{
    public static Opposition Of(IReadOnlyCollection<Unit> people, int atOnce) =>
        new(people.Max(unit => unit.Power), people.Count, Math.Min(atOnce, people.Count));

    /// <summary>Both come, and there is only so much room on a field.</summary>
    public static Opposition operator +(Opposition some, Opposition others) => new(
        Math.Max(some.Strongest, others.Strongest),
        some.Count + others.Count,
        Math.Min(some.AtOnce + others.AtOnce, GameConstants.FieldLimit - 1));

    /// <summary>How many there are, in words; empty for one alone.</summary>
    public string Numbers => Count == 1 ? "" : string.Format(
        AtOnce == 1 ? OppositionTexts.OneByOne : AtOnce == Count ? OppositionTexts.Together : OppositionTexts.SoManyAtOnce,
        Count,
        AtOnce);

    /// <summary>In words, with what the hero has to set against it.</summary>
    public string Against(Unit hero) =>
        $"{string.Format(Count == 1 ? OppositionTexts.One : OppositionTexts.Strongest, Strongest, hero.Power)} {Numbers}".TrimEnd();
}
