using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Draws the seat that is besieged next, and compares how often others have drawn.</summary>
public sealed class SiegeDrawLayout : BaseLayout
{
    private readonly Label news = new() { Fill = Fill.Width };
    private readonly Label next = new("", TextStyle.Note) { Fill = Fill.Width };
    private readonly AmountTag amber = new(Icons.Of(Stock.Amber), "", ChallengeTexts.Amber);
    private readonly Button way;
    private readonly Button draw;
    private readonly LongList<RankingEntry> ranking;

    public SiegeDrawLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Spread;
        Title = ChallengeTexts.SiegeTitle;
        Seal = "menu.siege";
        way = new Button(ChallengeTexts.SiegeWay, () => hub.GoTo(Life.Territory.BesiegedPlace!.Id));
        draw = new Button(ChallengeTexts.SiegeDraw, () =>
        {
            Close();
            Life.Sieges.Draw();
        })
        { IsMain = true };
        ranking = new(MakeRow) { Fill = Fill.Both, RowHeight = 46, WhenEmpty = ChallengeTexts.SiegeNoRanking, DrawingWhenEmpty = "stills/hat" };
        Content.Add(new Row
        {
            Fill = Fill.Both,
            Spacing = 34,
            Align = Align.Start,
            Children =
            [
                new Column
                {
                    Width = 410,
                    Spacing = 16,
                    Children =
                    [
                        news,
                        way,
                        new Label(ChallengeTexts.SiegeNote) { Fill = Fill.Width },
                        next,
                        new Row { Spacing = 18, Children = [amber, new Button(ChallengeTexts.Gear, () => hub.Show(new GearLayout(hub)))] },
                    ],
                },
                new Column { Fill = Fill.Both, Spacing = 10, Children = [new Label(ChallengeTexts.SiegeRanking, TextStyle.Name), ranking] },
            ],
        });
        Footer.Add(new Button(ChallengeTexts.SiegeAsk, Life.Sieges.AskRanking), draw);
        RefreshOn<StockChanged>();
    }

    protected override void Refresh()
    {
        var siege = Life.Territory.BesiegedPlace;
        news.Text = siege is null
            ? ChallengeTexts.SiegeNone
            : string.Format(ChallengeTexts.SiegeNow, FactionCatalogue.NameOf(siege.Id), Calendar.DurationText(siege.SiegeTicksLeft));
        way.Visible = siege is not null;
        next.Text = string.Format(ChallengeTexts.SiegeNext, Life.Sieges.Draws + 1);
        amber.Text = $"{Life.Progress.Stocks.Amber:N0}";
        draw.WhyNot = Life.Sieges.Refusal;
        ranking.Items = Life.Sieges.Ranking;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        Life.Sieges.Ranked += Refresh;
    }

    protected override void OnClose()
    {
        Life.Sieges.Ranked -= Refresh;
        base.OnClose();
    }

    private ListRow MakeRow(RankingEntry entry)
    {
        var place = ranking.Items.ToList().IndexOf(entry) + 1;
        return new ListRow
        {
            IsChosen = entry.Name == Life.Duels.Name,
            Children =
            [
                new Row
                {
                    Fill = Fill.Both,
                    Padding = new(14, 0),
                    Spacing = 14,
                    Children =
                    [
                        new Label($"{place}", TextStyle.Amount) { Width = 26 },
                        new Label(entry.Name, TextStyle.Name) { Width = 150, MaxLines = 1, IsPlain = true },
                        new Label(entry.Faction, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1, IsPlain = true },
                        new Label(string.Format(ChallengeTexts.SiegeRow, entry.Draws), TextStyle.SmallAmount),
                    ],
                },
            ],
        };
    }
}
