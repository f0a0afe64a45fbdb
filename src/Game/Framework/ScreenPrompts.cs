using Mistvale.Core;
using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>Puts the questions of the rules on the screen.</summary>
public sealed class ScreenPrompts(Stage stage, TipLayout tips) : IPrompts
{
    public void Tip(string text, Action? closed = null)
    {
        if (closed is null)
            tips.ShowTip(text);
        else
            tips.ShowThen(text, closed);
    }

    public void Confirm(string question, Action yes, Action? no = null) => tips.AskConfirm(question, yes, no);

    public void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen) =>
        stage.Panels.Show(new ChoiceLayout("", question, options, chosen));

    public void PickQuantity(string question, int limit, Action<int> chosen, Func<int, string>? total = null)
    {
        if (limit < 1)
            return;

        if (limit == 1)
            chosen(1);
        else
            stage.Panels.Show(new QuantityPicker(question, limit, chosen, total is null ? null : count => (total(count), false)));
    }
}
