using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.Player;

/// <summary>
/// Plays without a screen: answers every question at once and reads every conversation. Answers that
/// were laid ready go first, then <see cref="Decide"/> is asked.
/// </summary>
public sealed class ScriptedPlayer : IPrompts
{
    private readonly Queue<int> answers = new();

    /// <summary>Notices, questions and lines, in the order in which they came.</summary>
    public List<string> Read { get; } = [];

    /// <summary>Picks one of the options by its index; the first that is shown, unless told otherwise.</summary>
    public Func<string, IReadOnlyList<string>, int> Decide { get; set; } = (_, options) => FirstShown(options);

    /// <summary>Whether a yes-or-no question gets a yes.</summary>
    public Func<string, bool> Agree { get; set; } = _ => true;

    /// <summary>How many of something to take, given the most there is.</summary>
    public Func<int, int> Quantity { get; set; } = _ => 1;

    /// <summary>Lays answers ready for the next choices.</summary>
    public ScriptedPlayer WillChoose(params ReadOnlySpan<int> indices)
    {
        foreach (var index in indices)
            answers.Enqueue(index);

        return this;
    }

    public void Tip(string text, Action? closed = null)
    {
        Read.Add(text);
        closed?.Invoke();
    }

    public void Confirm(string question, Action yes, Action? no = null)
    {
        Read.Add(question);
        if (Agree(question))
            yes();
        else
            no?.Invoke();
    }

    public void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null)
    {
        Read.Add(question);

        // A refused answer leaves the question open; nobody asks for the same thing twice, so the rest are tried in turn.
        var left = Shown(options);
        for (var pick = Pick(question, options); !chosen(pick) && left.Remove(pick) && left.Count > 0;)
            pick = left[0];
    }

    public void PickQuantity(string question, int limit, Action<int> chosen, Func<int, string>? total = null)
    {
        Read.Add(question);
        if (limit < 1)
            return;

        var count = Math.Clamp(Quantity(limit), 1, limit);
        if (total is not null)
            Read.Add(total(count));

        chosen(count);
    }

    /// <summary>Reads the conversation to its end, as the dialogue view would.</summary>
    public void Listen(DialogueQueue dialogue)
    {
        while (dialogue.First is { } entry)
        {
            switch (entry)
            {
                case DialogueLine line:
                    Read.Add(line.Text);
                    var dismissed = line.Dismissed;
                    line.Dismissed = null;
                    dismissed?.Invoke();
                    dialogue.Remove(line);
                    break;
                case DialogueChoice choice:
                    Answer(dialogue, choice);
                    break;
                default:
                    dialogue.Remove(entry);
                    break;
            }
        }
    }

    private static List<int> Shown(IReadOnlyList<string> options) =>
        [.. Enumerable.Range(0, options.Count).Where(index => options[index].Length > 0)];

    private static int FirstShown(IReadOnlyList<string> options) => Shown(options).Find(index => !EndsAFight(options[index]));

    /// <summary>Whoever has what he came for may go. These players see a fight through, unless told otherwise.</summary>
    public static bool EndsAFight(string option) => option == BattleTexts.LeaveNow || option.StartsWith(BattleTexts.GoHomeNow, StringComparison.Ordinal);

    /// <summary>Whoever was refused goes, if he can.</summary>
    private void Answer(DialogueQueue dialogue, DialogueChoice choice)
    {
        var left = Shown(choice.Options);
        for (var pick = Pick(string.Empty, choice.Options); ; pick = choice.Leave is { } leave && left.Contains(leave) ? leave : left[0])
        {
            choice.Pick(pick);
            left.Remove(pick);
            if (dialogue.First != choice)
                return;

            if (left.Count == 0)
                throw new InvalidOperationException($"No answer ends the choice: {string.Join(" / ", choice.Options)}");
        }
    }

    private int Pick(string question, IReadOnlyList<string> options) =>
        answers.TryDequeue(out var laidReady) ? laidReady : Decide(question, options);
}
