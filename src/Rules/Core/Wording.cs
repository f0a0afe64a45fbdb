namespace Mistvale.Core;

/// <summary>
/// Picks among the forms of a text, which stand in it one a paragraph. None comes back while others are unheard, and
/// then the one that was heard longest ago. It has dice of its own, so that nothing else depends on what was said.
/// </summary>
public sealed class Wording(RandomSource dice)
{
    private readonly Dictionary<string, List<string>> heard = [];

    public string OneOf(string text) => Next(text, TextList.Paragraphs(text))!;

    /// <summary>The same for whatever else would be tiresome twice; none where there is nothing to choose from.</summary>
    public string? Next(string subject, IReadOnlyCollection<string> choices) => Next(subject, choices, dice.Pick);

    /// <summary>One line after the other, as some answer the one before; the next time it goes on from there.</summary>
    public string InTurn(string lines) => lines.Contains('\n') ? Next(lines, lines.Split('\n'), unheard => unheard.FirstOrDefault())! : lines;

    private string? Next(string subject, IReadOnlyCollection<string> choices, Func<IReadOnlyList<string>, string?> pick)
    {
        if (!heard.TryGetValue(subject, out var said))
            heard.Add(subject, said = []);

        var choice = pick([.. choices.Except(said)]) ?? said.Find(choices.Contains);
        if (choice is not null)
        {
            said.Remove(choice);
            said.Add(choice);
        }

        return choice;
    }
}
