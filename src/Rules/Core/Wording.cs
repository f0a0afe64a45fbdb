namespace Mistvale.Core;

/// <summary>
/// Picks among the forms of a text, which stand in it one a paragraph. None comes back while others are unheard, and
/// then the one that was heard longest ago. It has dice of its own, so that nothing else depends on what was said.
/// </summary>
public sealed class Wording(RandomSource dice)
{
    private readonly Dictionary<string, List<string>> heard = [];
    private readonly Dictionary<string, int> turns = [];

    public string OneOf(string text) => Next(text, TextList.Paragraphs(text))!;

    /// <summary>The same for whatever else would be tiresome twice; none where there is nothing to choose from.</summary>
    public string? Next(string subject, IReadOnlyCollection<string> choices)
    {
        if (!heard.TryGetValue(subject, out var said))
            heard.Add(subject, said = []);

        var choice = dice.Pick([.. choices.Except(said)]) ?? said.Find(choices.Contains);
        if (choice is not null)
        {
            said.Remove(choice);
            said.Add(choice);
        }

        return choice;
    }

    /// <summary>One line after the other, as some answer the one before; the next time it goes on from there.</summary>
    public string InTurn(string lines)
    {
        var choice = lines.Split('\n');
        if (choice.Length == 1)
            return lines;

        var turn = turns.GetValueOrDefault(lines);
        turns[lines] = turn + 1;
        return choice[turn % choice.Length];
    }
}
