/*
 * Stands between the rules and the player's prompts, and can hold back notices. While Keep runs
 * its action, Tip adds to a list, which Keep then returns to its caller. Questions go straight
 * through even then.
 */
namespace Mistvale.Core;

/// <summary>Passes everything on to the player. While something is being settled, notices wait until somebody tells it.</summary>
public sealed class PatientPrompts(IPrompts player) : IPrompts
{
    /// <summary>
    /// The list of the innermost Keep that is running; null when notices go straight to the player.
    /// </summary>
    private List<PatientNotice>? kept;

    /// <summary>Settles something, and answers the notices that came of it.</summary>
    public IReadOnlyList<PatientNotice> Keep(Action settle)
    {
        // Keep may be called within Keep: the inner call gathers its own notices, and the outer
        // list is back in place afterwards, even when the action throws.
        var outer = kept;
        var own = kept = [];
        try
        {
            settle();
        }
        finally
        {
            kept = outer;
        }

        return own;
    }

    public void Tip(string text, Action? closed = null)
    {
        // A kept notice doesn't run its closed action here; that passes to whoever receives the
        // list.
        if (kept is null)
            player.Tip(text, closed);
        else
            kept.Add(new PatientNotice(text, closed));
    }

    public void Confirm(string question, Action yes, Action? no = null) => player.Confirm(question, yes, no);

    public void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null) =>
        player.Choose(question, options, chosen, leave, whyNot);

    /// <summary>
    /// Passed on explicitly, since the interface's default would call Choose and lose the place.
    /// </summary>
    public void ChooseAt(string place, string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null) =>
        player.ChooseAt(place, question, options, chosen, leave, whyNot);

    public void PickQuantity(string question, int limit, Action<int> chosen, Func<int, string>? total = null) =>
        player.PickQuantity(question, limit, chosen, total);
}
