using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What people here have asked and not been answered: a card each, with the answers below it.</summary>
public sealed class CardListView : ScrollView
{
    private readonly MainHub hub;
    private readonly Grid cards = new() { Columns = 2, Fill = Fill.Width, Spacing = new(14, 14) };

    public CardListView(MainHub hub)
    {
        this.hub = hub;
        Content = cards;
    }

    public void Show(IReadOnlyList<GameEvent> offers)
    {
        cards.Clear();
        foreach (var offer in offers)
            cards.Add(MakeCard(offer));
    }

    private NinePatch MakeCard(GameEvent offer)
    {
        var card = new TaskCard(hub) { Fill = Fill.Width, Margin = new(18, 12) };
        var sheet = new NinePatch(Kit.Row) { Fill = Fill.Width };
        card.Show(offer);
        card.Add(new Row
        {
            Spacing = 10,
            Margin = new(0, 8, 0, 0),
            Children =
            [
                new Button(TaskScreenTexts.Ignore, () => Dismiss(sheet, () => EventBook.Ignore(offer))),
                new Button(TaskScreenTexts.Accept, () =>
                {
                    if (hub.Life.Events.AcceptInPassing(offer))
                        Dismiss(sheet);
                }) { IsMain = true },
            ],
        });
        sheet.Add(card);
        return sheet;
    }

    /// <summary>An answered card shrinks away, and the others move up.</summary>
    private static void Dismiss(Node card, Action? answer = null)
    {
        answer?.Invoke();
        card.ScaleTo(0, .3f).Then(card.Remove);
    }
}
