using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>
/// Somebody behind a counter, and the place around them. The wares lie before one; a sheet at the right tells what the
/// chosen one does and what it takes, and has the button that gets it.
/// </summary>
public abstract class ShopLayout : BaseLayout
{
    private const float Edge = 18;
    private const float PageWidth = 460;

    /// <summary>Room for a face above the counter, and for the button that closes above the page.</summary>
    private const float AboveCounter = 276;
    private const float AbovePage = 76;

    /// <summary>The button that closes stands to the right of the purse.</summary>
    private const float BesideClose = 76;

    private readonly ThingList<Ware> list;
    private readonly ScrollView sheet = new();
    private readonly Column price = new() { Fill = Fill.Width, Spacing = 2 };
    private readonly Paper page;
    private readonly Button take;
    private readonly Purse purse = new() { Anchor = Anchor.TopRight, Margin = new(0, 22, BesideClose, 0) };
    private readonly bool isTold;
    private object? chosen;
    private bool hasTaken;

    /// <param name="verb">What the button says: buy, make, learn.</param>
    /// <param name="keeper">The template of whoever stands there.</param>
    /// <param name="land">What lies behind them.</param>
    /// <param name="isTold">The wares lie further apart, and each says what it does.</param>
    /// <param name="advice">What one should know before one buys here.</param>
    protected ShopLayout(MainHub hub, string verb, string keeper, string land, bool isTold = false, string? advice = null)
        : base(hub)
    {
        var who = hub.Life.Catalogues.Units.Find(keeper)!;
        Format = PanelFormat.Spread;
        Size = Vector2.Zero;
        Fill = Fill.Both;
        Tabs = new Tabs(_ => TurnTo()) { LeastWidth = 0, Visible = false };
        this.isTold = isTold;
        list = new ThingList<Ware>(MakeTile, inARow: isTold ? 2 : 4) { WhenEmpty = ShopTexts.Empty };
        take = new Button(verb, Take) { IsMain = true, IsDeliberate = true };
        page = new Paper(AbovePage) { Anchor = Anchor.BottomRight, Width = PageWidth, Spacing = 12, Padding = new(24, 26, 24, 76), Children = [sheet, price] };
        var counter = new Paper(AboveCounter, list.RowHeight + list.Spacing) { Fill = Fill.Width, Spacing = 10, Padding = new(22, 22), Children = [Tabs, list] };
        Add(
            new LandView(hub, land) { Cut = LandCut.Street, Order = -2 },
            new Column
            {
                Order = -1,
                Fill = Fill.Both,
                Margin = new(Edge, 0, Edge + PageWidth + 12, Edge),
                Children = [new Node { Fill = Fill.Both, Children = [new TalkingFace(Anchor.BottomRight, looksRight: false) { Portrait = who.Portrait }] }, counter],
            },
            new Node { Order = -1, Fill = Fill.Both, Margin = new(0, 0, Edge, Edge), Children = [page] },
            new Sign(who, advice) { Order = -1 },
            purse);
        Footer.Margin = new(0, 0, Edge + 24, Edge + 22);
        Footer.Spacing = 8;
        Footer.Add(take);
        ListenTo<Notice>(_ =>
        {
            PlaySound("trade");
            Refresh();
        });
        RefreshOn<StockChanged>();
    }

    /// <summary>Hidden until it is given words.</summary>
    protected Tabs Tabs { get; }

    /// <summary>What is said where nothing is on show.</summary>
    protected string WhenEmpty
    {
        set => list.WhenEmpty = value;
    }

    /// <summary>How many lie on the fullest of its shelves.</summary>
    protected int FullestShelf
    {
        set => list.LeastRoom = value;
    }

    protected Ware? Chosen => list.Things.FirstOrDefault(ware => ware.Key.Equals(chosen));

    /// <summary>Everything on show now.</summary>
    protected abstract IReadOnlyList<Ware> Wares { get; }

    protected override void Refresh()
    {
        Tabs.Visible = Tabs.Children.Count > 0;
        list.Things = Wares;
        purse.Count(list.Things.Select(MoneyFor).DistinctBy(money => money.Tip.Heading));

        // What was just taken may be gone. What comes next the player says himself, and not his second click.
        Choose(Chosen ?? (hasTaken ? null : list.Things.FirstOrDefault(ware => ware is { WhyNot: null, Doubt: null }) ?? list.Things.FirstOrDefault(ware => ware.Doubt is null)));
    }

    /// <summary>Once the counter knows how high it is, what lies open beside it is in sight.</summary>
    protected override void OnOpen()
    {
        base.OnOpen();
        After(.1f, ShowChosen);
    }

    /// <summary>The court of the hero's own hall.</summary>
    protected static string CourtOf(MainHub hub) => hub.Life.Catalogues.Places.LandOf(hub.Life.Hero.Faction ?? PlaceIds.Roadside);

    /// <summary>What a panel has to say beside the sheet of the chosen ware.</summary>
    protected virtual void OnChosen(Ware ware)
    {
    }

    /// <summary>The window itself is the shop; what is to be read has paper of its own.</summary>
    protected override void Draw(Painter painter)
    {
    }

    private void Take()
    {
        hasTaken = true;
        take.ComeUp(Pointer.SecondsApart);
        Chosen?.Take();
    }

    private void TurnTo()
    {
        (chosen, hasTaken) = (null, false);
        list.Offset = default;
        if (!IsOpen)
            return;

        Refresh();
        After(.1f, ShowChosen);
    }

    private void ShowChosen()
    {
        if (Chosen is { } ware)
            list.Show(ware);
    }

    private void Choose(Ware? ware)
    {
        chosen = ware?.Key;
        list.Refresh();
        take.Visible = ware is not null;
        page.Visible = ware is not null;
        if (ware is null)
            return;

        take.WhyNot = ware.WhyNot;
        sheet.Content = ware.Sheet();
        price.Clear();
        foreach (var part in ware.Price)
            price.Add(PriceLine(part, isMoney: part == ware.Price.First()));
        if (ware.Purse is { } money)
            price.Add(money.IsReceived ? GainLine(money) : PriceLine(new PriceTag(money), money.Name, money.Held, money.Count, isMoney: true));

        // What is missing stands in the price, in red.
        if (ware.WhyNot is { } why && why != Life.MissingFor(ware.Price) && why != ware.Purse?.Missing)
            price.Add(new Label(why, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.Red });

        if (ware.Doubt is { } doubt && doubt != ware.WhyNot)
            price.Add(new Label(doubt, TextStyle.Note) { Fill = Fill.Width, Colour = Palette.Red });

        OnChosen(ware);
    }

    /// <summary>What it costs, how strong it is, how many one has. It is pale while it can't be had.</summary>
    private ThingTile MakeTile(Ware ware)
    {
        var count = ware.Misfit ?? (ware.Remark != "" ? ware.Remark : ware.Held > 0 ? string.Format(ShopTexts.Have, ware.Held) : "");
        var cost = ware.Purse is { } purse ? new PriceTag(purse) : new PriceTag(Life, ware.Price.First());
        cost.Height = 21;
        return new(ware.Icon, ware.Name, ware.Note, isPale: ware.WhyNot is not null, cost, new StrengthTag(ware.Strength, ware.IsBetter), new Label(count, TextStyle.Note) { Visible = count != "", Colour = ware.Misfit is null ? Palette.SoftInk : Palette.Red, TextScale = .9f })
        {
            Clicked = () => Choose(ware),
            IsChosen = ware.Key.Equals(chosen),
            IsWide = isTold,
        };
    }

    /// <summary>What the ware is paid with, or what is paid for it, and how much of that there is.</summary>
    private (string Icon, HoverTip Tip, string Held) MoneyFor(Ware ware)
    {
        if (ware.Purse is { } money)
            return ("icons/" + money.Id, money.Name, $"{money.Held:N0} {money.Name.ToLowerInvariant()}");

        var price = ware.Price.First();
        var tip = price.Stock is { } stock ? StockWords.TipOf(Life.Progress.Stocks, stock) : Life.NameOf(price);
        return (Icons.Of(Life, price), tip, Life.Catalogues.Items.TextOf(price with { Count = Life.Held(price) }));
    }

    /// <summary>"Silver: 300 of 12,480". Of what is missing and lies about somewhere in the valley, a button leads there.</summary>
    private Row PriceLine(Portion part, bool isMoney)
    {
        var line = PriceLine(new PriceTag(Life, part), Life.NameOf(part), Life.Held(part), part.Count, isMoney);
        if (FindButton.For(Hub, part) is { } find)
        {
            find.Margin = new(4, 0, 0, 0);
            line.Add(find);
        }

        return line;
    }

    /// <summary>"You get: 2,250 silver".</summary>
    private static Row GainLine(PursePrice purse) => new()
    {
        Fill = Fill.Width,
        Spacing = 12,
        Children = [new Label(ShopTexts.YouGet, TextStyle.Button), new PriceTag(purse), new Label(purse.Name, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 }],
    };

    /// <summary>How much money there is stands in the purse already.</summary>
    private static Row PriceLine(PriceTag tag, string name, int held, int needed, bool isMoney)
    {
        tag.Width = 94;
        return new Row
        {
            Fill = Fill.Width,
            Spacing = 6,
            Children =
            [
                tag,
                new Label(name, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1 },
                new Label(string.Format(ShopTexts.Have, $"{held:N0}"), TextStyle.Note) { Colour = held < needed ? Palette.Red : Palette.SoftInk, Visible = !isMoney },
            ],
        };
    }

    /// <summary>
    /// A sheet as high as the most that it has held, so that it doesn't jump from ware to ware. Where that leaves too little
    /// of the window free above it, it gives way step by step.
    /// </summary>
    private sealed class Paper(float above, float step = 1) : PaperSheet
    {
        private float highest;

        protected override Vector2 MeasureContent(Vector2 room)
        {
            var needed = base.MeasureContent(room);
            highest = Math.Max(highest, needed.Y);
            var tooHigh = Math.Max(0, highest - (Stage.Size.Y - above - Edge));
            return new(needed.X, highest - (MathF.Ceiling(tooHigh / step) * step));
        }
    }

    /// <summary>What the hero has of the money that counts here, always in sight.</summary>
    private sealed class Purse : Strip
    {
        public Purse()
        {
            Padding = new(18, 6);
            Spacing = 14;
        }

        public void Count(IEnumerable<(string Icon, HoverTip Tip, string Held)> money)
        {
            Clear();
            Add(new Label(ShopTexts.YouHave, TextStyle.Second));
            foreach (var (icon, tip, held) in money)
                Add(new AmountTag(icon, held, tip.Heading) { Tip = tip });

            Visible = Children.Count > 1;
        }
    }

    /// <summary>Hangs over the counter: what is sold here, which the panel itself writes, and what one hears when one comes in.</summary>
    private sealed class Sign : PaperSheet
    {
        public Sign(UnitTemplate keeper, string? advice)
        {
            Position = new(Edge, 8);
            Width = 410;
            Padding = new(24, 84, 24, 20);
            Add(new Label($"“{keeper.Line}”") { Fill = Fill.Width }, new Label(keeper.Name, TextStyle.Note) { Colour = Palette.SoftInk });
            if (advice is not null)
                Add(new Label(advice) { Fill = Fill.Width, Margin = new(0, 8, 0, 0) });
        }
    }
}
