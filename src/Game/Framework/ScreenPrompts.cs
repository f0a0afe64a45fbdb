using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>Puts the questions of the rules on the screen.</summary>
public sealed class ScreenPrompts(Stage stage, TipLayout tips) : IPrompts
{
    private const int LongestTitle = 30;

    public void Tip(string text, Action? closed = null)
    {
        if (closed is null)
            tips.ShowTip(text);
        else
            tips.ShowThen(text, closed);
    }

    public void Confirm(string question, Action yes, Action? no = null) => tips.AskConfirm(question, yes, no);

    /// <summary>A question that opens with a name instead of a sentence, as those about places do, wears it as its title.</summary>
    public void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null) =>
        Choose(question, options, chosen, leave, whyNot, land: null);

    /// <summary>A place that is on no map has no gate to stand at, and can be seen all the same.</summary>
    public void ChooseAt(string place, string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave = null, Func<int, string?>? whyNot = null)
    {
        if (stage.Scene is not MainHub hub)
            Choose(question, options, chosen, leave, whyNot);
        else if (hub.Life.Map.FindPlace(place) is { } gate)
            stage.Panels.Show(new GateCard(hub, gate, question, options, chosen, leave, whyNot));
        else
            Choose(question, options, chosen, leave, whyNot, new LandView(hub, hub.Life.Catalogues.Places.LandOf(place)));
    }

    public void PickQuantity(string question, int limit, Action<int> chosen, Func<int, string>? total = null)
    {
        if (limit > 0)
            stage.Panels.Show(new QuantityPicker(question, limit, chosen, total));
    }

    private void Choose(string question, IReadOnlyList<string> options, Func<int, bool> chosen, int? leave, Func<int, string?>? whyNot, LandView? land)
    {
        var lines = question.Split('\n', 2);
        var hasTitle = lines[0].Length is > 0 and <= LongestTitle && !char.IsPunctuation(lines[0][^1]);
        var panel = hasTitle
            ? new ChoiceLayout(lines[0], lines.Length > 1 ? lines[1] : "", options, chosen, land, whyNot: whyNot) { Leave = leave }
            : new ChoiceLayout("", question, options, chosen, land, whyNot: whyNot) { Leave = leave };
        panel.CanClose = leave is not null;
        stage.Panels.Show(panel);
    }
}
