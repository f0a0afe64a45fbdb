/*
 * Shows the stops that have a hall as a grid of four columns, with the party's merit written
 * above. Refresh empties the grid and fills it again from the party's stops.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>The twelve halls as they stand by the road, in the order in which they open. Pressing one asks to go there.</summary>
public sealed class CollectionListLayout : BaseLayout
{
    private readonly Label wins = new("", TextStyle.Name) { Anchor = Anchor.TopRight, Margin = new(0, 50, 92, 0) };
    private readonly Grid halls = new() { Fill = Fill.Both, Columns = 4, Spacing = new(12, 14) };

    public CollectionListLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.Halls;
        Seal = "menu.collection";
        Content.Add(halls);
        Add(wins);
    }

    protected override void Refresh()
    {
        var party = Life.Party;
        wins.Text = string.Format(PartyScreenTexts.Wins, party.Team.Merit);
        halls.Clear();
        // The stops without a hall are dropped before sorting, which is what makes the "!" hold.
        // The lowest Merit comes first.
        foreach (var stop in party.Stops.Where(stop => stop.Hall is not null).OrderBy(stop => stop.Hall!.Merit))
        {
            halls.Add(new RoadHall(party, stop)
            {
                Clicked = () =>
                {
                    // The panel closes first, so that the question about the trip isn't asked on
                    // top of it.
                    Close();
                    party.AskToTravel(stop);
                },
            });
        }
    }
}
