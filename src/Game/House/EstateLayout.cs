/*
 * Shows the hero's land, a row for each store with its building price and button, and the other
 * factions with their power. The constructor lays out the fixed frame once, around two empty
 * columns. Refresh empties and refills those columns, and StockChanged triggers it again. Each
 * StoreRow reads level, cap and refusal through the layout while it is being made and doesn't
 * follow them afterwards, so rows are replaced, not updated.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The house and its four stores, what it costs to build on, and what the neighbours think.</summary>
public sealed class EstateLayout : BaseLayout
{
    /// <summary>
    /// The rows appear in this order, and a stock left out here can't be built on from this page.
    /// </summary>
    private static readonly Stock[] Stores = [Stock.Lore, Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];

    private readonly Estate estate;
    private readonly Column stores = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly Column neighbours = new() { Fill = Fill.Width, Spacing = 4 };

    public EstateLayout(MainHub hub)
        : base(hub)
    {
        estate = new Estate(hub.Life);
        Format = PanelFormat.Spread;
        Title = EstateTexts.House;
        Seal = "menu.household";
        Content.Add(new Column
        {
            Fill = Fill.Width,
            Spacing = 14,
            Children =
            [
                new LandView(hub, Life.Catalogues.Places.LandOf(Life.Hero.Faction ?? "")) { Height = 150 },
                new Row
                {
                    Fill = Fill.Width,
                    Spacing = 28,
                    Align = Align.Start,
                    Children =
                    [
                        stores,
                        new Column
                        {
                            Width = 290,
                            Spacing = 8,
                            Children = [new Label(EstateTexts.Neighbours, TextStyle.Name), neighbours],
                        },
                    ],
                },
            ],
        });
        // Without this, a changed stock would leave old amounts, prices and refusals on show.
        RefreshOn<StockChanged>();
    }

    protected override void Refresh()
    {
        // Being on this page counts as having read the news, so the flag behind the mark on
        // ResourceLayout's build button is taken back. Since this stands in Refresh, a flag raised
        // while the page is up goes at the next refresh too.
        Life.Progress.Notices[NoticeSlot.Stores] = false;
        stores.Clear();
        foreach (var store in Stores)
            stores.Add(new StoreRow(this, store));

        neighbours.Clear();
        // The hero's own faction is left out; for a hero without one the filter drops nobody.
        foreach (var standing in new FactionRanking(Life).Update().Where(standing => standing.Faction != Life.Hero.Faction))
            neighbours.Add(MakeNeighbour(standing));
    }

    /// <summary>
    /// The heart needs both a friendly standing and a hero who is no outcast, the same rule that
    /// RegardFor follows in the ranking.
    /// </summary>
    private Row MakeNeighbour(FactionStanding standing) => new()
    {
        Fill = Fill.Width,
        Height = 44,
        Spacing = 10,
        Children =
        [
            new Picture("seals/" + standing.Faction) { Size = new(36) },
            new Label(FactionCatalogue.NameOf(standing.Faction), TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
            new Picture("icons/sign.heart") { Size = new(20), Tint = Palette.Jade, Visible = standing.IsFriendly && !Life.IsHeroOutcast, Tip = EstateTexts.Friendly },
            new AmountTag("icons/menu.estate", $"{standing.Power:N0}", RankingTexts.Power),
        ],
    };

    /// <summary>One store: what lies there, how much it holds now and would hold then, and the button that calls the builders.</summary>
    private sealed class StoreRow : ListRow
    {
        private readonly Stock store;

        public StoreRow(EstateLayout layout, Stock store)
        {
            this.store = store;
            var (life, estate) = (layout.Life, layout.estate);
            var stocks = life.Progress.Stocks;
            // The row shows this beside what one more level would give: with a cap of 500 and 100
            // for each level it reads 500 and 600. An amount at or over the cap turns the line
            // red.
            var cap = stocks.Cap(store);
            // The store that has to grow first, or null. It only fills the red hint; what holds
            // the button back comes from estate.Refusal.
            var tooSmall = estate.TooSmall(store);
            // Only the button inside does anything, so the row itself makes no sound and takes no
            // focus.
            Sound = null;
            CanFocus = false;
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(12, 0),
                Spacing = 12,
                Children =
                [
                    new Picture(Icons.Of(store)) { Size = new(40) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(string.Format(EstateTexts.StoreAndLevel, Estate.StoreName(store), stocks.StoreLevel(store)), TextStyle.Button) { MaxLines = 1 },
                            new Row
                            {
                                Spacing = 10,
                                Children =
                                [
                                    new Label(string.Format(EstateTexts.HoldsMore, Words.NameOf(store), stocks[store], cap, cap + Stocks.RoomPerLevel), TextStyle.Second) { MaxLines = 1, Colour = stocks[store] >= cap ? Palette.Red : null },
                                    new Label(tooSmall is { } small ? string.Format(EstateTexts.GrowFirst, Estate.StoreInWords(small)) : "", TextStyle.Second) { MaxLines = 1, Colour = Palette.Red },
                                ],
                            },
                        ],
                    },
                    new BuildingPrice(life, store),
                    new Button(EstateTexts.Build, () => estate.Raise(store)) { Name = $"build {store}", WhyNot = estate.Refusal(store), IsQuiet = true },
                ],
            });
        }

        public override string Says => Estate.StoreName(store);
    }
}
