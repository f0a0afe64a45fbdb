using Mistvale.Core;
using Mistvale.Screens;

namespace Mistvale.Hand;

/// <summary>What was pressed how often, by where it stands and what it says.</summary>
public sealed class Habituation
{
    private const int Fresh = 1 << 16;
    private const int MostLetters = 50;

    private readonly Dictionary<string, int> pressed = [];
    private readonly Dictionary<Type, int> seen = [];

    /// <summary>Panels, screens and fights that have been on show, and how often after a deed.</summary>
    public IReadOnlyDictionary<Type, int> Seen => seen;

    public static string Describe(Node node) => $"{node.GetType().Name} “{WordsOn(node)}”";

    internal void See(Sitting sitting)
    {
        var stage = sitting.Player.Stage;
        foreach (var shown in stage.Panels.Open.Append<object?>(stage.Scene).Append(sitting.Life?.Battle.Script).OfType<object>())
            seen[shown.GetType()] = seen.GetValueOrDefault(shown.GetType()) + 1;
    }

    /// <summary>Any of these, but rather a kind of thing that was pressed seldom. Ten rows of a list count as one thing.</summary>
    internal Node ChooseLeast(IReadOnlyList<Node> able, string where, RandomSource dice)
    {
        var kinds = able.GroupBy(node => $"{where}: {KindOf(node)}").ToList();
        var roll = dice.Next(kinds.Sum(kind => WeightOf(kind.Key)));
        foreach (var kind in kinds)
        {
            roll -= WeightOf(kind.Key);
            if (roll >= 0)
                continue;

            pressed[kind.Key] = pressed.GetValueOrDefault(kind.Key) + 1;
            return dice.Pick(kind.ToList())!;
        }

        throw new InvalidOperationException("There was nothing to choose from.");
    }

    private int WeightOf(string kind)
    {
        var times = pressed.GetValueOrDefault(kind) + 1;
        return Math.Max(1, Fresh / (times * times));
    }

    private static string KindOf(Node node) =>
        IsListed(node) ? node.GetType().Name : $"{node.GetType().Name} {new string([.. WordsOn(node).Where(letter => !char.IsDigit(letter))])}";

    private static bool IsListed(Node node)
    {
        for (var above = node.Parent; above is not null; above = above.Parent)
        {
            if (above is ScrollView)
                return node is not (Button or AnswerRow);
        }

        return false;
    }

    private static string WordsOn(Node node)
    {
        var words = AllWordsOn(node);
        return words.Length > MostLetters ? words[..MostLetters] : words;
    }

    private static string AllWordsOn(Node node) =>
        node.Says != "" ? node.Says : node.Name != "" ? node.Name : node.Walk().FirstOrDefault(part => part is { IsShown: true } && part.Says != "")?.Says ?? "";
}
