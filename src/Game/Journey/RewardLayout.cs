/*
 * Offers the party coppers or provisions for sitting down by the road, with a wait in between. The
 * buttons pass the wish on to the party's RoadRewards, which also knows whether it is ready and
 * how long it still takes. Refresh turns that into the line of text and the state of both buttons.
 */
using Mistvale.Journey;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Somebody by the road who has something for people with time. Ten minutes later he has something again.</summary>
public sealed class RewardLayout : RoadNote
{
    private readonly Label state = new("", TextStyle.Name) { Fill = Fill.Width, Align = Align.Centre };
    private readonly Button coppers;
    private readonly Button provisions;

    public RewardLayout(MainHub hub)
        : base(hub)
    {
        Title = PartyScreenTexts.Bench;
        Seal = "menu.rewards";
        // The button keeps the rewards object it gets here, whereas Refresh asks the party for it
        // each time.
        coppers = new Button(PartyScreenTexts.SitForCoppers, Rewards.AskForCoppers) { Fill = Fill.Width };
        provisions = new Button(PartyScreenTexts.SitForProvisions, Rewards.AskForProvisions) { Fill = Fill.Width };
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 14,
            Children = [new LandView(hub, PlaceIds.Roadside) { Children = [new Picture("stills/chair") { Size = new(128, 96), Anchor = Anchor.Bottom, Margin = new(0, 0, 90, 2) }] }, new Label(PartyScreenTexts.BenchTip) { Fill = Fill.Width }, state, coppers, provisions],
        });
    }

    private RoadRewards Rewards => Life.Party.Rewards;

    protected override void Refresh()
    {
        state.Text = Rewards.IsReady ? PartyScreenTexts.SeatFree : string.Format(PartyScreenTexts.SeatTaken, TravelTimerLayout.Words(Rewards.TimeLeft));
        // Both buttons share one wait, so taking either shuts the other too. Null means there is
        // nothing against pressing.
        coppers.WhyNot = provisions.WhyNot = Rewards.IsReady ? null : PartyScreenTexts.ComeBack;
    }

    /// <summary>
    /// Time runs on without any message, so the countdown and the buttons are brought up to date
    /// with every frame.
    /// </summary>
    protected override void OnFrame(float seconds) => Refresh();
}
