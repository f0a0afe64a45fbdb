using Mistvale.Core;

namespace Mistvale.Battle;

/// <summary>What one can do here, and what each of it does. An answer that was refused leaves the menu open.</summary>
internal sealed class Menu
{
    private readonly List<(string Text, Func<bool> Action, string? WhyNot)> options = [];
    private int? leave;

    /// <summary>An option that ends the menu.</summary>
    public Menu Add(string text, Action action, bool when = true) => AddOpen(text, () =>
    {
        action();
        return true;
    }, when);

    /// <summary>An option that may refuse, and answers no then.</summary>
    /// <param name="whyNot">What it would say, where that is known before.</param>
    public Menu AddOpen(string text, Func<bool> action, bool when = true, string? whyNot = null)
    {
        if (when)
            options.Add((text, action, whyNot));

        return this;
    }

    /// <summary>What one says who wants none of it.</summary>
    public Menu AddLeave(string text)
    {
        leave = options.Count;
        return Add(text, () => { });
    }

    public void Offer(DialogueQueue dialogue)
    {
        var choice = dialogue.AddChoice([.. options.Select(option => option.Text)], leave, option => options[option].WhyNot);
        choice.Chosen += index =>
        {
            if (options[index].Action())
                dialogue.Resume();
        };
        dialogue.Show();
    }
}
