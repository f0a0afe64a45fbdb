namespace Mistvale.Core;

/// <summary>
/// What the rules ask of the player. The clock stands while a question is open, and whoever asks
/// checks price and state again when the answer comes.
/// </summary>
public interface IPrompts
{
    /// <summary>A notice that the player closes; <paramref name="closed"/> runs then.</summary>
    void Tip(string text, Action? closed = null);

    void Confirm(string question, Action yes, Action? no = null);

    /// <summary>
    /// Offers the options; an empty one keeps its place in the count and is not shown.
    /// <paramref name="chosen"/> answers true when the question is done, false to stay on screen.
    /// Whoever walks away gives the answer <paramref name="leave"/>; without one, there is no walking away.
    /// </summary>
    /// <param name="whyNot">Why an option can't be had just now; none where it can.</param>
    void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null);

    /// <summary>The same at the gate of a place, about which the screens know more than its name.</summary>
    void ChooseAt(string place, string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null) =>
        Choose(question, options, chosen, leave, whyNot);

    /// <summary>Asks for a number from 1 to <paramref name="limit"/>; <paramref name="total"/> tells what so many come to.</summary>
    void PickQuantity(string question, int limit, Action<int> chosen, Func<int, string>? total = null);
}
