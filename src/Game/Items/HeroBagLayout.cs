/*
 * Builds the bag screen with four tabs. The first shows the bag beside the store, and the others
 * show one list of materials, skill books or consumables. The chosen item fills the sheet and sets
 * up the footer buttons. Refresh reads the shelf, settles the choice and draws everything;
 * ChangeShelf first forgets the choice and the kept places, while Choose redraws with the same
 * things. ActionFor picks from an item's type and whereabouts what can be done with it, and the
 * marks, the double click and the main button all rely on its answer.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero has: eight things in the bag, and at home all the rest. Each says what it is good for now.</summary>
public sealed class HeroBagLayout : BaseLayout
{
    /// <summary>
    /// These four are positions, not mere names: they index WhenEmpty and the children of the tabs,
    /// and must match the order in which Refresh sets the tab words.
    /// </summary>
    private const int ForFights = 0;
    private const int Goods = 1;
    private const int Books = 2;
    private const int ForHome = 3;

    /// <summary>Where few things lie about, there is room for whoever owns them.</summary>
    private const int LeastRows = 2;
    /// <summary>
    /// Beyond limiting the list's height, this decides in IsShelfFull where the yard view goes.
    /// </summary>
    private const int MostRows = 4;

    /// <summary>The bag lies open beside the shelf, and all of it can be seen.</summary>
    private const int InARow = 2;
    private const float Gap = 4;

    /// <summary>
    /// One text for each tab, in the order of the tab constants.
    /// </summary>
    private static readonly string[] WhenEmpty = [BagTexts.EmptyStore, BagTexts.EmptyGoods, BagTexts.EmptyBooks, BagTexts.EmptyForHome];

    private readonly HeroPack pack;
    private readonly Pantry pantry;
    private readonly Tabs tabs;
    private readonly Label bagTitle = new("", TextStyle.Name);
    private readonly Grid bag = new() { Fill = Fill.Width, Columns = InARow, CellSize = new(0, ThingTile.High), Spacing = new(8, Gap) };
    private readonly Column bagPart;
    private readonly ThingList<Item?> store;
    private readonly Column storePart;
    private readonly ThingList<Item> things;
    private readonly YardView home;
    private readonly Column thingsPart;
    private readonly ScrollView sheet = new() { Width = 372, Fill = Fill.Height };
    private readonly Button sell;
    private readonly Button act;
    /// <summary>
    /// Both remember where things lay from one Refresh to the next, and are emptied on a change of
    /// tab.
    /// </summary>
    private readonly KeptPlaces inBag = new();
    private readonly KeptPlaces atHome = new();
    private Item? chosen;

    public HeroBagLayout(MainHub hub)
        : base(hub)
    {
        pack = new HeroPack(Life);
        pantry = new Pantry(Life);
        Format = PanelFormat.Spread;
        Title = BagTexts.Title;
        Seal = "menu.pack";
        tabs = new Tabs(_ => ChangeShelf());
        bagPart = new Column { Width = 318, Spacing = 2, Children = [bagTitle, bag] };
        // The list may hold nulls, which are gaps left by things that went away. An empty node
        // holds the cell, or all that follows would move up by one.
        store = new(item => item is null ? new Node() : MakeTile(item), InARow) { Fill = Fill.Both, Spacing = Gap, WhenEmpty = BagTexts.EmptyStore };
        storePart = new Column { Fill = Fill.Both, Spacing = 2, Children = [new Label(BagTexts.AtHome, TextStyle.Name), store] };
        things = new(MakeTile) { Fill = Fill.Width };
        home = new YardView(hub) { Land = Life.Catalogues.Places.LandOf(Life.Hero.Faction ?? PlaceIds.Roadside) };
        thingsPart = new Column { Fill = Fill.Both, Spacing = 14, Children = [things, home] };
        // The "!" holds because ShowChosen shows this button for skill books alone.
        sell = new Button(BagTexts.Sell, () => pack.Sell(chosen!, Refresh));
        // The action is worked out again at the press, so it fits where the item lies at that
        // moment.
        act = new Button("", () => ActionFor(chosen!).Do()) { IsMain = true };
        Content.Add(
            tabs,
            new Row
            {
                Fill = Fill.Both,
                Margin = new(0, 40, 0, 0),
                Spacing = 20,
                Align = Align.Start,
                Children = [bagPart, storePart, thingsPart, sheet],
            });
        Footer.Add(sell, act);
    }

    private Inventory Inventory => Life.Hero.Inventory;

    /// <summary>What lies ready for the bag: weapons, the strongest first, then what protects, then the rest.</summary>
    private IReadOnlyList<Item> Ready =>
    [
        .. Inventory.Store
            .OrderBy(item => item switch { ThrownWeapon => 2, Weapon => 0, Shield => 1, _ => 2 })
            .ThenByDescending(item => item is Shield ? item.Grade : Strength.Of(item)?.Value),
    ];

    /// <summary>Newest first, but for what lies ready for the bag.</summary>
    private IReadOnlyList<Item> Shelf => tabs.Chosen switch
    {
        ForFights => Ready,
        Goods => [.. Inventory.Materials.AsEnumerable().Reverse()],
        Books => [.. Inventory.SkillBooks.AsEnumerable().Reverse()],
        _ => [.. Inventory.Consumables.AsEnumerable().Reverse()],
    };

    /// <summary>Then there is more room beside it.</summary>
    private bool IsShelfFull => tabs.Chosen == ForFights || things.Items.Count >= MostRows;

    protected override void Refresh()
    {
        // Opening one of these tabs counts as having seen its news. The other two have no notice
        // here.
        if (tabs.Chosen is Books or ForHome)
            Life.Progress.Notices[tabs.Chosen == Books ? NoticeSlot.Manuals : NoticeSlot.Consumables] = false;

        tabs.Words = [BagTexts.ForFights, BagTexts.Goods, BagTexts.Books, BagTexts.ForHome];
        NewsMark.On(tabs.Children[Books], Hub, NoticeSlot.Manuals);
        NewsMark.On(tabs.Children[ForHome], Hub, NoticeSlot.Consumables);

        // Exactly one of the two layouts is visible: bag and store on the first tab, the single
        // list on the rest.
        bagPart.Visible = storePart.Visible = tabs.Chosen == ForFights;
        thingsPart.Visible = !storePart.Visible;
        bagTitle.Text = string.Format(BagTexts.InTheBag, Inventory.Bag.Count, GameConstants.BagLimit);
        // Reading Shelf builds a new list, and on the first tab sorts it, so it is read once and
        // kept for this refresh.
        var shelf = Shelf;
        // On the first tab the choice may also lie in the bag, which is no part of the shelf. A
        // choice that is gone, such as a book just sold, gives way to the first thing in the bag
        // there, or to the first on the shelf elsewhere. With nothing there it becomes null.
        if (chosen is null || !(shelf.Contains(chosen) || (tabs.Chosen == ForFights && Inventory.Bag.Contains(chosen))))
            chosen = tabs.Chosen == ForFights ? Inventory.Bag.FirstOrDefault() : shelf.FirstOrDefault();

        things.WhenEmpty = WhenEmpty[tabs.Chosen];
        things.Things = shelf;
        // Must come after Things is set, as it counts the items. One item still gets two rows of
        // height, and nine get four; the spacing after the last row is taken off.
        things.Height = (Math.Clamp(things.Items.Count, LeastRows, MostRows) * (things.RowHeight + things.Spacing)) - things.Spacing;
        home.Show(Life.Hero, picture: null, blow: null, isReading: tabs.Chosen == Books && shelf.Count > 0);
        // The sorted order counts when the places are empty; after that things keep their spots.
        // From A, B, C, taking B away leaves A, gap, C, and a D that arrives next gives A, D, C,
        // wherever sorting would put it.
        store.Things = atHome.Settle(Ready);
        ShowBag();
        ShowChosen();
    }

    private void ChangeShelf()
    {
        chosen = null;
        // With the places forgotten, the next Settle lays everything out in the order it is given.
        inBag.Clear();
        atHome.Clear();
        // The new shelf starts at its top rather than where the last one was scrolled to.
        things.Offset = default;
        Refresh();
    }

    private void Choose(Item item)
    {
        chosen = item;
        // Tiles learn whether they are chosen when they are made, so both lists make them again.
        // The things themselves are not read anew, and nothing changes its place.
        store.Refresh();
        things.Refresh();
        ShowBag();
        ShowChosen();
    }

    /// <summary>A double click carries it over, as anywhere.</summary>
    private void ChooseOrMove(Item item)
    {
        // The first click chooses and the second moves, so the item must already be the chosen
        // one. Limited to the first tab, so that a double click does not learn a book or use up
        // food. If the move is refused, the click merely chooses again.
        if (item == chosen && tabs.Chosen == ForFights && Stage.Pointer.Clicks == 2 && ActionFor(item) is { WhyNot: null } action)
            action.Do();
        else
            Choose(item);
    }

    private void ShowBag()
    {
        bag.Clear();
        var places = inBag.Settle(Inventory.Bag);
        // The settled list can be shorter than the bag. A gap and a place past its end both come
        // back as null, and both are drawn as free.
        for (var place = 0; place < GameConstants.BagLimit; place++)
            bag.Add<Node>(places.ElementAtOrDefault(place) is { } item ? MakeTile(item) : new FreePlace());
    }

    private ThingTile MakeTile(Item item)
    {
        // A single item shows no number, but the row stays, as the mark may go into it.
        var count = new Row { Height = 24, Spacing = 6, Children = [new Label($"× {item.Count}", TextStyle.SmallAmount) { Visible = item.Count > 1 }] };
        if (MarkOf(item) is { } mark)
            count.Add(mark);

        // The tile shows the last line of the description, which for a text of one line is the
        // whole of it.
        return new(Icons.Of(item), ThingTile.NameOf(item), item.Description.Split('\n')[^1], isPale: false, count, new StrengthTag(Strength.Of(item)))
        {
            // A click can move the item when it is the second of two; holding it just chooses.
            Clicked = () => ChooseOrMove(item),
            Held = () => Choose(item),
            IsChosen = item == chosen,
        };
    }

    /// <summary>Books and food that are of use right now stand out, and whatever at home beats what is in the bag.</summary>
    private Picture? MarkOf(Item item)
    {
        // Books and food are marked when their action has nothing against it. Anything else must
        // lie in the store and beat its rival in the bag: a sword of attack 120 against one of 105
        // in the same style is marked, an equal one is not.
        var use = item is SkillBook or MenuConsumable && ActionFor(item) is { WhyNot: null } action ? action.Name
            : Inventory.Store.Contains(item) && Strength.IsBetter(Inventory, item) ? ShopTexts.Better
            : null;
        return use is null ? null : new Picture("icons/sign.up") { Size = new(24), Tint = Palette.Jade, Tip = use };
    }

    private void ShowChosen()
    {
        sell.Visible = chosen is SkillBook;
        // An empty name is how ActionFor says that there is nothing to do, so the button is
        // hidden.
        act.Visible = chosen is not null && ActionFor(chosen).Name != "";
        if (chosen is null)
        {
            sheet.Content = new Column();
            return;
        }

        var action = ActionFor(chosen);
        act.Text = action.Name;
        act.WhyNot = action.WhyNot;

        // Of all that is used up, only whole sets of prizes are handed in without another question.
        act.IsDeliberate = chosen is MenuConsumable { Effect: ConsumableEffect.Exchange };

        var page = new ItemSheet(chosen);
        if (chosen is SkillBook book)
            AddPrices(page, book);
        if (chosen is SkillBook reading && Life.Factions.HallsWith(reading) is { Count: > 0 } halls)
            page.Add(new Label(TaughtBy(halls), TextStyle.Note) { Fill = Fill.Width });
        page.TellPurpose(Life);
        if (Life.Map.SourcesOf(chosen.Id) is { Count: > 0 } places)
            page.Add(new Label(string.Format(BagTexts.FoundAt, string.Join(", ", places.Select(place => place.Name))), TextStyle.Note) { Fill = Fill.Width });
        if (action.WhyNot is { } why)
            page.Add(new Label(why, TextStyle.Note) { Fill = Fill.Width });

        sheet.Content = new Column { Fill = Fill.Both, Spacing = 14, Children = [page] };
        // There is one yard view for both places. Seven materials fill the list, so it goes under
        // the sheet; with three it goes below the list. On the first tab the list's part is
        // hidden, so it must go to the sheet.
        if (IsShelfFull)
            sheet.Content.Add(home);
        else
            thingsPart.Add(home);
    }

    /// <summary>
    /// Compares numbers, not names: as many halls as there are main factions gives the general
    /// text, fewer are listed by name.
    /// </summary>
    private static string TaughtBy(IReadOnlyList<string> halls) => halls.Count == FactionIds.Main.Count
        ? BagTexts.TaughtEverywhere
        : string.Format(BagTexts.TaughtBy, string.Join(", ", halls.Select(FactionCatalogue.NameOf)));

    private void AddPrices(ItemSheet page, SkillBook book)
    {
        // A book that can't be learned shows no price for learning, but what it sells for is told
        // either way.
        if (HeroPack.CanBeLearned(book))
            page.Add(new Row { Spacing = 10, Children = [new Label(BagTexts.LearningTakes), new PriceTag(Life, HeroPack.PriceOf(book), isNamed: true)] });

        page.Add(new Label(string.Format(BagTexts.Brings, HeroPack.SalePriceOf(book)), TextStyle.Second) { Fill = Fill.Width });
    }

    /// <summary>The one thing to do with it, and why that can't be done now.</summary>
    private (string Name, Action Do, string? WhyNot) ActionFor(Item item) => item switch
    {
        SkillBook book => (BagTexts.Learn, () => pack.Learn(book, Refresh), pack.LearnRefusal(book) ?? Life.MissingFor(HeroPack.PriceOf(book))),
        MenuConsumable token when !Pantry.IsUsable(token) => ("", () => { }, pantry.Refusal(token)),
        MenuConsumable food => (BagTexts.Use, () => pantry.Use(food, Refresh), pantry.Refusal(food)),
        _ when Inventory.Bag.Contains(item) => (BagTexts.PutAway, () => Move(pack.PutAway, item), pack.PutAwayRefusal(item)),
        _ when Inventory.Store.Contains(item) => (BagTexts.TakeAlong, () => Move(pack.Carry, item), pack.CarryRefusal(item)),
        _ => ("", () => { }, null),
    };

    /// <summary>
    /// These moves take no callback, unlike learning, using and selling, so the refresh has to
    /// follow here.
    /// </summary>
    private void Move(Action<Item> move, Item item)
    {
        move(item);
        Refresh();
    }

    private sealed class FreePlace : Node
    {
        public FreePlace()
        {
            Fill = Fill.Width;
            // As high as a tile, so filling or emptying a place does not shift the grid.
            Height = ThingTile.High;
            Add(new Label(BagTexts.FreePlace, TextStyle.Note) { Anchor = Anchor.Centre, Colour = Palette.FaintInk });
        }

        protected override void Draw(Painter painter) => painter.Part(Kit.Row, Bounds, Color.White * .5f);
    }
}
