/*
 * Builds the gear screen: slot rows, then the pieces for one slot with a yard view beneath, then a
 * scrollable detail of the chosen piece. What is shown hangs on two fields, the slot and the
 * chosen piece. Pressing a slot row runs TurnTo, which drops the choice and does a full Refresh;
 * pressing a piece runs Choose, which redraws just the list and the detail. Refresh settles the
 * choice before it fills the list and calls ShowDetail, because both read it. A change in the
 * hero's values is registered to cause a Refresh too.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Sashes, bracers and pendants: what is worn, what hangs on the wall, and what can be made of it.</summary>
public sealed class GearLayout : BaseLayout
{
    /// <summary>
    /// The slot rows appear in this order, which is that of the enum's numbers.
    /// </summary>
    private static readonly GearSlot[] Slots = Enum.GetValues<GearSlot>();

    private const int LeastRows = 4;
    private const int MostRows = 6;

    private readonly GearBench bench;
    private readonly Column places = new() { Width = 236, Spacing = 8 };
    private readonly Label room = new("", TextStyle.Second);
    private readonly Row purse = new() { Anchor = Anchor.TopRight, Spacing = 14, Margin = new(0, -50, 60, 0) };
    private readonly LongList<GearPiece> list;
    private readonly YardView yard;
    private readonly Column detail = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly Button breakUp;
    private readonly Button refine;
    private readonly Button wear;
    private GearSlot slot;
    /// <summary>
    /// Null after a Refresh means that the slot has no pieces. The footer actions use it with "!",
    /// so they depend on ShowDetail hiding their buttons while it is null.
    /// </summary>
    private GearPiece? chosen;

    public GearLayout(MainHub hub, GearSlot slot = GearSlot.Sash)
        : base(hub)
    {
        bench = new GearBench(Life);
        Format = PanelFormat.Spread;
        Title = GearScreenTexts.Title;
        Seal = "menu.gear";
        this.slot = slot;
        // A row compares itself with the choice in its constructor, so a new choice shows once the
        // list has made its rows again.
        list = new(piece => new GearRow(this, piece)) { Fill = Fill.Width, WhenEmpty = GearScreenTexts.Empty, DrawingWhenEmpty = "stills/pegs" };
        yard = new YardView(hub) { Land = Life.Catalogues.Places.LandOf(Life.Hero.Faction ?? PlaceIds.PracticeYard) };
        // These three read the choice when pressed, not when built, so the same buttons serve
        // whichever piece is chosen by then.
        breakUp = new Button(GearScreenTexts.BreakUp, () => bench.BreakUp(chosen!));
        refine = new Button(GearScreenTexts.Refine, () => bench.Refine(chosen!));
        wear = new Button(GearScreenTexts.Wear, () => bench.Wear(chosen!)) { IsMain = true };
        Content.Add(
            purse,
            new Row { Fill = Fill.Both, Spacing = 26, Align = Align.Start, Children = [places, new Column { Width = 400, Fill = Fill.Height, Spacing = 14, Children = [list, yard] }, new ScrollView(detail)] });
        Footer.Add(breakUp, refine, wear);
        Add(new Row
        {
            Anchor = Anchor.BottomLeft,
            Margin = new(32, 0, 0, 20),
            Spacing = 12,
            Children = [room, new Button(GearScreenTexts.MoreRoom, () => bench.BuyRoom(Refresh)) { Tip = new HoverTip(GearScreenTexts.MoreRoom, GearScreenTexts.MoreRoomTip) }],
        });
        RefreshOn<HeroValuesChanged>();
    }

    /// <summary>
    /// Looked up afresh at each read, so it follows both a change of slot and a change of what the
    /// hero wears.
    /// </summary>
    private GearPiece? Worn => WornAt(slot);

    protected override void Refresh()
    {
        var notices = Life.Progress.Notices;
        // Looking at a slot clears the general gear notice and that slot's own. The slot notices
        // must follow GearSash in the order of GearSlot: the slot numbered 2 uses GearSash + 2.
        // Notices of the other slots stay until they are turned to.
        notices[NoticeSlot.Gear] = notices[NoticeSlot.GearSash + (int)slot] = false;
        var pieces = bench.PiecesOf(slot);
        places.Clear();
        places.Add(new Portrait(Life.Hero.Portrait ?? "") { Size = new(236, 208), Frame = FactionColours.Of(Life.Hero.Faction) });
        foreach (var place in Slots)
            places.Add(NewsMark.On(new SlotRow(this, place), Hub, NoticeSlot.GearSash + (int)place));

        // This counts the pieces of all slots together, unlike the list, which holds those of one
        // slot.
        room.Text = string.Format(GearScreenTexts.Room, Life.Progress.Gear.Pieces.Count, Life.Progress.Gear.Capacity);
        purse.Clear();
        foreach (var stock in (ReadOnlySpan<Stock>)[Stock.Amber, Stock.Iron, Stock.Jade])
            purse.Add(new AmountTag(stock, Life.Progress.Stocks[stock]) { Tip = StockWords.TipOf(Life.Progress.Stocks, stock) });

        // A choice that is still in the slot's list survives a refresh. Otherwise the worn piece
        // is taken, then the first in the list, and null if there is none.
        if (chosen is null || !pieces.Contains(chosen))
            chosen = Worn ?? pieces.FirstOrDefault();

        list.Items = pieces;
        // The last row needs no gap after it, so one spacing is taken off. With rows of 60 and a
        // spacing of 4, two pieces count as four rows and give 4 × 64 - 4 = 252, while ten count
        // as six and give 380.
        list.Height = (Math.Clamp(pieces.Count, LeastRows, MostRows) * (list.RowHeight + list.Spacing)) - list.Spacing;
        yard.Show(Life.Hero, picture: null, blow: null);
        ShowDetail();
    }

    private GearPiece? WornAt(GearSlot place) => Life.Hero.Gear.FirstOrDefault(piece => piece.Slot == place);

    private void TurnTo(GearSlot place)
    {
        slot = place;
        // Without this, pressing the slot that is already open would keep the old choice. Now it
        // goes back to the worn piece, if there is one.
        chosen = null;
        Refresh();
    }

    private void Choose(GearPiece piece)
    {
        chosen = piece;
        // The slot rows can stay as they are, since neither the slot nor what is worn changes
        // here.
        list.Refresh();
        ShowDetail();
    }

    /// <summary>
    /// Needs a chosen piece; ShowDetail reads it inside its null check.
    /// </summary>
    private string RefinesLeft => string.Format(GearScreenTexts.RefinesLeft, chosen!.RefinesLeft);

    private void ShowDetail()
    {
        detail.Clear();
        // One test shows or hides all three buttons, which keeps the "!" in their actions valid.
        wear.Visible = refine.Visible = breakUp.Visible = chosen is not null;
        if (chosen is not null)
        {
            wear.WhyNot = bench.WearRefusal(chosen);
            // The bench's own refusal comes first. What is missing for the price is asked for when
            // the bench gives no reason, so one reason is shown at a time.
            refine.WhyNot = bench.RefineRefusal(chosen) ?? Life.MissingFor(GearBench.RefinePrice(chosen));
            breakUp.WhyNot = bench.BreakRefusal(chosen) ?? Life.MissingFor(GearBench.BreakPrice(chosen));
            // A worn piece reads as worn, then its refines left, with a dot between; any other
            // shows the refines alone.
            Describe(chosen, string.Join(" · ", chosen.IsWorn ? [GearScreenTexts.WornNow, RefinesLeft] : (string[])[RefinesLeft]));
            if (!chosen.IsWorn)
                ShowChange(chosen);

            detail.Add(new Column
            {
                Fill = Fill.Width,
                Margin = new(0, 6),
                Children =
                [
                    AmountLine(GearScreenTexts.RefineCosts, new PriceTag(Life, GearBench.RefinePrice(chosen), isNamed: true)),
                    AmountLine(GearScreenTexts.BreakCosts, new PriceTag(Life, GearBench.BreakPrice(chosen), isNamed: true)),
                    AmountLine(GearScreenTexts.BreakBrings, new AmountTag(Stock.Amber, GearBench.BreakPrice(chosen).Count)),
                ],
            });
            // The worn piece is described below for comparison. It is left out when it is the
            // chosen one, which would otherwise be described twice.
            if (Worn is { } worn && worn != chosen)
                Describe(worn, GearScreenTexts.WornNow);
        }
        else
        {
            detail.Add(new Label(GearScreenTexts.Help, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk });
        }

        // The total belongs to the whole hero, so it appears even when this slot has no pieces,
        // but not when nothing at all is worn.
        if (Life.Hero.Gear.Count > 0)
        {
            detail.Add(
                new Label(GearScreenTexts.Total, TextStyle.Name) { Margin = new(0, 10, 0, 0) },
                LinesOf(Life.Hero.GearTotal.Raised, TextStyle.Second));
        }
    }

    /// <summary>Who would be weaker with a finer piece sees it before he puts it on.</summary>
    private void ShowChange(GearPiece piece)
    {
        var hero = Life.Hero;
        // The hero works out both values as they would be with this piece on; the lines below set
        // them against the present ones. The caller leaves out worn pieces, for which there is no
        // change to show.
        var (power, hitPoints) = hero.WorthWith(piece);
        detail.Add(
            new Label(GearScreenTexts.WithItOn, TextStyle.Name) { Margin = new(0, 6, 0, 0) },
            ChangeLine("value.power", hero.Power, power),
            ChangeLine("attribute.hit-points", hero.MaxHp, hitPoints),
            new Label(GearScreenTexts.OnTopOfPower, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.SoftInk });
    }

    /// <summary>
    /// Equal values give one plain number. Going from 1200 to 1350 shows both with an arrow in
    /// blue, and from 1350 to 1200 in red.
    /// </summary>
    private static Row ChangeLine(string id, int now, int then) => AmountLine(Words.Name(id), now == then
        ? new Label($"{now:N0}")
        : new Label($"{now:N0} → {then:N0}") { Colour = then > now ? Palette.Blue : Palette.Red });

    /// <summary>
    /// The label takes the width that is left, which pushes the amount to the far end of the row.
    /// </summary>
    private static Row AmountLine(string what, Node amount) =>
        new() { Fill = Fill.Width, Height = 30, Children = [new Label(what) { Fill = Fill.Width }, amount] };

    private void Describe(GearPiece piece, string state) => detail.Add(
        new Label(piece.Title, TextStyle.Name) { Fill = Fill.Width },
        new Label(state, TextStyle.Note) { Colour = Palette.SoftInk },
        LinesOf(piece.Stats));

    /// <summary>One line for each value. Pointing at it tells what it does.</summary>
    private static Column LinesOf(IEnumerable<GearBonus> values, TextStyle style = TextStyle.Body) => new()
    {
        Fill = Fill.Width,
        Children = [.. values.Select(value => new Label(value.Description, style) { Fill = Fill.Width, Tip = new HoverTip(value.Description, value.Explanation) })],
    };

    /// <summary>Where something can be worn, and what is worn there. A press shows what else there is.</summary>
    private sealed class SlotRow : ListRow
    {
        private readonly GearSlot place;

        public SlotRow(GearLayout layout, GearSlot place)
        {
            // Must be set before the children are built, because the label below reads Says, and
            // Says reads this field.
            this.place = place;
            // Read once, as Refresh builds new rows each time. Null makes the picture faint and
            // puts the bare text in place of a title.
            var worn = layout.WornAt(place);
            IsChosen = layout.slot == place;
            Clicked = () => layout.TurnTo(place);
            Height = 80;
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(14, 0, 8, 0),
                Spacing = 12,
                Children =
                [
                    new Picture(Icons.Of(place)) { Size = new(44), Tint = worn is null ? Color.White * .35f : Color.White },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Row
                            {
                                Fill = Fill.Width,
                                Children =
                                [
                                    new Label(Says, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                                    new Label(string.Format(ShopTexts.Have, layout.bench.PiecesOf(place).Count), TextStyle.Note) { Colour = Palette.SoftInk },
                                ],
                            },
                            new Label(worn?.Title ?? GearScreenTexts.Bare, TextStyle.Second) { Fill = Fill.Width, MaxLines = 2, TextScale = .95f },
                        ],
                    },
                ],
            });
        }

        public override string Says => GearPiece.NameOf(place);
    }

    private sealed class GearRow : ListRow
    {
        private readonly GearPiece piece;

        public GearRow(GearLayout layout, GearPiece piece)
        {
            this.piece = piece;
            // Compared by the current choice at the time of building, which is why Refresh settles
            // the choice before it sets the list's items.
            IsChosen = layout.chosen == piece;
            Clicked = () => layout.Choose(piece);
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(14, 0),
                Spacing = 12,
                Children =
                [
                    new Picture(Icons.Of(piece.Slot)) { Size = new(38) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(piece.Title, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                            new Label(string.Format(PersonTexts.KindAndLevel, piece.MainLine, piece.RefineLevel), TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 },
                        ],
                    },
                    new Label(GearScreenTexts.WornMark, TextStyle.Note) { Visible = piece.IsWorn, Colour = Palette.SoftInk },
                ],
            });
        }

        public override string Says => piece.Title;
    }
}
