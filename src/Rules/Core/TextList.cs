using Mistvale.Texts;

namespace Mistvale.Core;

/// <summary>
/// Several short texts in one, with commas between them, or one a paragraph. Where a rule needs one for each rank or
/// step, they are counted when the game begins, so that a comma too few stops nobody in the middle of a fight.
/// </summary>
public static class TextList
{
    public static string[] Words(string list) => list.Split(", ");

    public static string[] Paragraphs(string text) => text.Split("\n\n");

    /// <summary>"first, second, third"; the first is number 1.</summary>
    public static string Nth(string list, int number) => Words(list)[number - 1];

    /// <summary>"grain, silver and iron".</summary>
    public static string Join(IReadOnlyCollection<string> parts) => parts.Count < 2
        ? string.Concat(parts)
        : string.Format(CoreTexts.Both, string.Join(", ", parts.SkipLast(1)), parts.Last());

    /// <summary>Refuses a list that is too short or too long.</summary>
    public static void Check(string name, IReadOnlyCollection<string> entries, int wanted)
    {
        if (entries.Count != wanted)
            throw new TableException("Texts", name, $"it should have {wanted} entries, and has {entries.Count}");
    }
}
