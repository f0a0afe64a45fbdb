using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>Sashes, bracers and pendants: what is worn, what hangs on the wall, and what can be made of it.</summary>
public sealed class GearLayout : BaseLayout
{
    private static readonly GearSlot[] Slots = Enum.GetValues<GearSlot>();

    private readonly GearBench bench;
    private readonly Tabs tabs = new();
    private readonly Label room = new("", TextStyle.Amount);
    private readonly Row purse = new() { Anchor = Anchor.TopRight, Spacing = 14 };
    private readonly LongList<GearPiece> list;
    private readonly Column detail = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly Button breakUp;
    private readonly Button refine;
    private readonly Button wear;
    private GearPiece? chosen;

    public GearLayout(MainHub hub, GearSlot slot = GearSlot.Sash)
        : base(hub)
    {
        bench = new GearBench(Life);
        Format = PanelFormat.Spread;
        Title = GearScreenTexts.Title;
        Seal = "menu.gear";
        tabs.Chosen = (int)slot;
        tabs.Changed = _ => ChangeSlot();
        list = new(piece => new GearRow(this, piece)) { Width = 470, Fill = Fill.Height, WhenEmpty = GearScreenTexts.Empty };
        breakUp = new Button(GearScreenTexts.BreakUp, () => bench.BreakUp(chosen!));
        refine = new Button(GearScreenTexts.Refine, () => bench.Refine(chosen!));
        wear = new Button(GearScreenTexts.Wear, () => bench.Wear(chosen!)) { IsMain = true };
        Content.Add(
            tabs,
            purse,
            new Row { Fill = Fill.Both, Margin = new(0, 44, 0, 0), Spacing = 28, Align = Align.Start, Children = [list, new ScrollView(detail)] });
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

    private GearSlot Slot => Slots[tabs.Chosen];

    private GearPiece? Worn => Life.Hero.Gear.FirstOrDefault(piece => piece.Slot == Slot);

    protected override void Refresh()
    {
        var notices = Life.Progress.Notices;
        notices[NoticeSlot.Gear] = notices[NoticeSlot.GearSash + (int)Slot] = false;
        var pieces = bench.PiecesOf(Slot);
        tabs.Words = [.. Slots.Select(slot => string.Format(SkillScreenTexts.Tab, GearPiece.NameOf(slot), bench.PiecesOf(slot).Count))];
        foreach (var slot in Slots)
            NewsMark.On(tabs.Children[(int)slot], Hub, NoticeSlot.GearSash + (int)slot);

        room.Text = $"{Life.Progress.Gear.Pieces.Count} / {Life.Progress.Gear.Capacity}";
        purse.Clear();
        foreach (var stock in (ReadOnlySpan<Stock>)[Stock.Amber, Stock.Iron, Stock.Jade])
            purse.Add(new AmountTag(Icons.Of(stock), $"{Life.Progress.Stocks[stock]:N0}", "") { Tip = StockWords.TipOf(Life.Progress.Stocks, stock) });

        if (chosen is null || !pieces.Contains(chosen))
            chosen = Worn ?? pieces.FirstOrDefault();

        list.Items = pieces;
        ShowDetail();
    }

    private void ChangeSlot()
    {
        chosen = null;
        if (IsOpen)
            Refresh();
    }

    private void Choose(GearPiece piece)
    {
        chosen = piece;
        list.Refresh();
        ShowDetail();
    }

    private void ShowDetail()
    {
        detail.Clear();
        wear.Visible = refine.Visible = breakUp.Visible = chosen is not null;
        if (chosen is not null)
        {
            wear.WhyNot = bench.WearRefusal(chosen);
            refine.WhyNot = bench.RefineRefusal(chosen) ?? Life.MissingFor(GearBench.RefinePrice(chosen));
            breakUp.WhyNot = bench.BreakRefusal(chosen) ?? Life.MissingFor(GearBench.BreakPrice(chosen));
            Describe(chosen, chosen.IsWorn ? GearScreenTexts.WornNow : string.Format(GearScreenTexts.RefinesLeft, chosen.RefinesLeft));
            detail.Add(new Row
            {
                Spacing = 12,
                Margin = new(0, 6),
                Children =
                [
                    new Label(GearScreenTexts.RefineCosts), new PriceTag(Life, GearBench.RefinePrice(chosen)),
                    new Label(GearScreenTexts.BreakCosts), new PriceTag(Life, GearBench.BreakPrice(chosen)),
                ],
            });
            if (Worn is { } worn && worn != chosen)
                Describe(worn, GearScreenTexts.WornNow);
        }

        if (Life.Hero.GearTotal.Description is { Length: > 0 } total)
        {
            detail.Add(
                new Label(GearScreenTexts.Total, TextStyle.Name) { Margin = new(0, 10, 0, 0) },
                new Label(total, TextStyle.Second) { Fill = Fill.Width });
        }
    }

    private void Describe(GearPiece piece, string state) => detail.Add(
        new Label(piece.Title, TextStyle.Name) { Fill = Fill.Width },
        new Label(state, TextStyle.Note) { Colour = Palette.SoftInk },
        new Label(piece.Description) { Fill = Fill.Width });

    private sealed class GearRow : ListRow
    {
        private readonly GearPiece piece;

        public GearRow(GearLayout layout, GearPiece piece)
        {
            this.piece = piece;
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
