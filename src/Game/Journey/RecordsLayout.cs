/*
 * Shows the fielded party standing in the land it is in, with four of its figures below. The
 * constructor places an empty row and an empty column, and Refresh fills both from the current
 * party.
 */
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What the party can boast of, and who does.</summary>
public sealed class RecordsLayout : RoadNote
{
    private readonly Row standing = new() { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, 6), Spacing = 20 };
    private readonly Column lines = new() { Fill = Fill.Width, Spacing = 14 };

    public RecordsLayout(MainHub hub)
        : base(hub)
    {
        Title = PartyScreenTexts.Records;
        Seal = "menu.records";
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 16,
            Children = [new LandView(hub, Life.Party.LandHere) { Height = PartyFigure.Tall + 16, Children = [standing] }, lines],
        });
    }

    protected override void Refresh()
    {
        var party = Life.Party;
        // The row and the column outlive each refresh, so both are emptied first, or figures and
        // lines would pile up.
        standing.Clear();
        // The figures at 0 and 1 look right and those from 2 on look left, so a party of four
        // faces its own middle.
        foreach (var (i, unit) in party.Team.Fielded.Index())
            standing.Add(new PartyFigure(Hub, unit, looksLeft: i > 1, tellsHealth: false));

        lines.Clear();
        // Cycle counts from zero: a party with Cycle 0 is shown in round 1.
        lines.Add(
            Line(PartyScreenTexts.RecordRound, party.Progress.Cycle + 1),
            Line(PartyScreenTexts.RecordStrength, party.Team.Members.Sum(unit => unit.Power)),
            Line(PartyScreenTexts.RecordStage, party.Progress.BestSeriesStage),
            Line(PartyScreenTexts.RecordFights, party.Team.Merit));
    }

    private static Row Line(string name, int value) =>
        new() { Fill = Fill.Width, Children = [new Label(name) { Fill = Fill.Width }, new Label($"{value:N0}", TextStyle.Amount)] };
}
