/*
 * Trades one of the hero's talents for one of the kinds on offer, in two steps joined by the
 * picked index. Pressing a card in the upper grid stores its place and runs Refresh, which lifts
 * the refusal from the hero's own cards below. Pressing one of those hands the old talent and the
 * picked kind to the TalentDraw, closes the panel and shows a notice. Refresh builds both grids
 * anew from the draw, so cards hold no state of their own.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>A new month, a new start: one old talent may go for one of three others.</summary>
public sealed class TalentDrawLayout : BaseLayout
{
    private readonly TalentDraw draw;
    private readonly Grid offers = new() { Columns = 3, CellSize = new(0, 84), Spacing = new(10, 10), Fill = Fill.Width };
    private readonly Grid own = new() { Columns = 3, CellSize = new(0, 84), Spacing = new(10, 10), Fill = Fill.Width };
    private readonly Row price = new();
    private readonly Button redraw;
    /// <summary>
    /// An index into draw.Offers. 0 is a real pick, so only null means that nothing is picked yet.
    /// </summary>
    private int? picked;

    public TalentDrawLayout(MainHub hub)
        : base(hub)
    {
        draw = new TalentDraw(Life);
        Format = PanelFormat.Spread;
        Title = TalentScreenTexts.DrawTitle;
        Seal = "menu.talents";
        HasCloseButton = false;
        redraw = new Button(TalentScreenTexts.Others, () => draw.Redraw(Refresh));
        Content.Add(new Row
        {
            Fill = Fill.Width,
            Spacing = 28,
            Align = Align.Start,
            Children =
            [
                new Portrait(Life.Hero.Portrait ?? "") { Size = new(236), Frame = FactionColours.Of(Life.Hero.Faction) },
                new Column
                {
                    Fill = Fill.Width,
                    Spacing = 10,
                    Children =
                    [
                        new Label(TalentScreenTexts.WhatYouCouldBe, TextStyle.Name),
                        offers,
                        new Label(TalentScreenTexts.WhatYouAre, TextStyle.Name) { Margin = new(0, 10, 0, 0) },
                        own,
                    ],
                },
            ],
        });

        // No main button: whoever presses Enter through the evening would let the month go by unread.
        Footer.Add(price, redraw, new Button(TalentScreenTexts.StayAsYouAre, CloseWithSound));
    }

    protected override void Refresh()
    {
        // The list is replaced, not added to, so one price tag remains however often this runs.
        price.Children = [new PriceTag(Life, TalentDraw.RedrawPrice, isNamed: true)];
        // With a card picked a redraw is refused, because the pick is only a place in the list and
        // could stand for another kind afterwards.
        redraw.WhyNot = picked is null ? Life.MissingFor(TalentDraw.RedrawPrice) : TalentScreenTexts.PickedAlready;
        offers.Clear();
        for (var i = 0; i < draw.Offers.Count; i++)
        {
            // A copy for each pass: a lambda holding i itself would see its value after the loop,
            // 3 with three offers, which is past the end.
            var number = i;
            offers.Add(new TalentCard([new BonusOffer { Kind = draw.Offers[i], IsChosen = picked == i }], () => Pick(number)) { HasSign = true });
        }

        own.Clear();
        foreach (var talent in draw.Own)
            own.Add(new TalentCard([new BonusOffer { Kind = talent.Kind }], () => Swap(talent)) { HasSign = true, WhyNot = picked is null ? TalentScreenTexts.PickFirst : null });
    }

    protected override void OnClose()
    {
        draw.Finish();
        base.OnClose();
    }

    private void Pick(int number)
    {
        picked = number;
        Refresh();
    }

    private void Swap(BonusOffer old)
    {
        // Relies on a pick having been made, which is why the own cards carry PickFirst as a
        // refusal until then. The kind is read before the swap, so the notice doesn't depend on
        // what the swap does to the offers.
        var kind = draw.Offers[picked!.Value];
        draw.Swap(old, kind);
        Close();
        Hub.ShowNotice(string.Format(TalentScreenTexts.Swapped, BonusWords.NameOf(old.Kind), BonusWords.NameOf(kind)));
    }
}
