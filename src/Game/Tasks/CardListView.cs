using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What people here have asked and not been answered: a card each, with the answers below it.</summary>
public sealed class CardListView : ScrollView
{
    private readonly MainHub hub;
    private readonly Action answered;
    private readonly Grid cards = new() { Columns = 2, Fill = Fill.Width, Spacing = new(14, 14) };

    /// <param name="hub">Where the hero is.</param>
    /// <param name="answered">One of them has gone: what is left should be shown anew.</param>
    public CardListView(MainHub hub, Action answered)
    {
        this.hub = hub;
        this.answered = answered;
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
                new Button(TaskScreenTexts.Ignore, () =>
                {
                    EventBook.Ignore(offer);
                    sheet.ScaleTo(0, .3f).Then(answered);
                }),
                new Button(TaskScreenTexts.Accept, () =>
                {
                    if (hub.Life.Events.AcceptInPassing(offer))
                        answered();
                }) { IsMain = true },
            ],
        });
        sheet.Add(card);
        return sheet;
    }
}
