/*
 * Shows the bag and the cart as two lists of tiles, with a sheet about the chosen item and a
 * single button that acts on it. Refresh fills both lists and settles what is chosen, Choose then
 * brings tiles, sheet and button in line with it, and ActionFor decides what the button does. An
 * action that changes the pack ends in Refresh again, either by way of Do or because
 * ReadBookLayout was handed it.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>What the party carries into fights, and what rides on the cart.</summary>
public sealed class PackLayout : BaseLayout
{
    /// <summary>All that fits into the bag can be seen at once.</summary>
    private const int InARow = 2;
    private const float Gap = 4;

    private readonly PartyPack pack;
    private readonly Label bagTitle = new("", TextStyle.Name);
    /// <summary>
    /// A null among the things is a place with nothing in it, which MakePlace turns into a bare
    /// node.
    /// </summary>
    private readonly ThingList<Item?> bag;
    private readonly ThingList<Item?> cart;
    private readonly KeptPlaces inBag = new();
    private readonly KeptPlaces onCart = new();
    private readonly ScrollView sheet = new() { Width = 320, Fill = Fill.Height };
    private readonly YardView camp;
    private readonly Button act;
    private Item? chosen;

    public PackLayout(MainHub hub)
        : base(hub)
    {
        pack = new PartyPack(Life.Party);
        Format = PanelFormat.Spread;
        Title = PartyScreenTexts.Cart;
        Seal = "menu.pack";
        bag = new(MakePlace, InARow) { Spacing = Gap, WhenEmpty = PartyScreenTexts.BagEmpty };
        cart = new(MakePlace, InARow) { Spacing = Gap, WhenEmpty = PartyScreenTexts.CartEmpty };
        camp = new YardView(hub) { Land = Life.Party.LandHere };
        // The action is looked up at the press, so it fits whatever is chosen by then. Choose
        // hides the button while nothing is chosen, which is what the "!" relies on.
        act = new Button("", () => ActionFor(chosen!).Do()) { IsMain = true, IsDeliberate = true };
        Content.Add(new Row
        {
            Fill = Fill.Both,
            Spacing = 20,
            Align = Align.Start,
            Children =
            [
                new Column { Fill = Fill.Both, Spacing = 8, Children = [bagTitle, bag] },
                new Column { Fill = Fill.Both, Spacing = 8, Children = [new Label(PartyScreenTexts.OnTheCart, TextStyle.Name), cart] },
                sheet,
            ],
        });
        Footer.Add(act);
    }

    private Inventory Bags => Life.Party.Team.Inventory;

    /// <summary>
    /// Put together anew at each call. The order counts: it is the order handed to the cart, and
    /// with an empty bag its first item becomes the chosen one.
    /// </summary>
    private IReadOnlyList<Item> OnTheCart => [.. Bags.Store, .. Bags.SkillBooks, .. Bags.Consumables, .. Bags.Materials];

    protected override void Refresh()
    {
        bagTitle.Text = string.Format(PartyScreenTexts.InTheBag, Bags.Bag.Count, GameConstants.BagLimit);
        bag.Things = inBag.Settle(Bags.Bag);
        camp.Show(Life.Hero, picture: null, blow: null);
        cart.Things = onCart.Settle(OnTheCart);
        // An item that merely moved between bag and cart stays chosen. One that is gone gives way
        // to the first in the bag, or else the first on the cart; with both empty the choice is
        // null.
        Choose(Bags.Bag.Concat(OnTheCart).Contains(chosen) ? chosen : Bags.Bag.Concat(OnTheCart).FirstOrDefault());
    }

    private void Choose(Item? item)
    {
        chosen = item;
        // Tiles learn whether they are chosen while they are built, so both lists are refreshed,
        // and only after the field is set.
        bag.Refresh();
        cart.Refresh();
        sheet.Content = item is null ? new Column() : new Column { Fill = Fill.Both, Spacing = 14, Children = [RoadGoods.SheetOf(item), camp] };
        // An empty name is how ActionFor says that there is nothing to do, as for an item that is
        // neither book nor food and lies in neither Bag nor Store.
        act.Visible = item is not null && ActionFor(item).Name != "";
        // The action itself is dropped here, since the button asks for it again when pressed.
        if (item is not null)
            (act.Text, _, act.WhyNot) = ActionFor(item);
    }

    private Node MakePlace(Item? item) => item is null ? new Node() : MakeTile(item);

    private ThingTile MakeTile(Item item) => new(
        Icons.Of(item),
        ThingTile.NameOf(item),
        PartyPack.UseOf(item),
        isPale: false,
        new Label($"× {item.Count}", TextStyle.SmallAmount) { Visible = item.Count > 1 },
        new StrengthTag(RoadGoods.StrengthOf(item)))
    {
        Clicked = () => Choose(item),
        Held = () => Choose(item),
        IsChosen = item == chosen,
    };

    /// <summary>The one thing to do with it, and why that can't be done now.</summary>
    private (string Name, Action Do, string? WhyNot) ActionFor(Item item) => item switch
    {
        SkillBook book => (BagTexts.Learn, () => Hub.Show(new ReadBookLayout(Hub, book, Refresh)), pack.LearnRefusal(book)),
        MenuConsumable food => (PartyScreenTexts.Share, () => Do(() => pack.Share(food)), null),
        _ when Bags.Bag.Contains(item) => (PartyScreenTexts.PutOnCart, () => Do(() => pack.PutAway(item)), null),
        _ when Bags.Store.Contains(item) => (PartyScreenTexts.TakeAlong, () => Do(() => pack.Carry(item)), pack.CarryRefusal(item)),
        _ => ("", () => { }, null),
    };

    /// <summary>
    /// Refreshing afterwards moves the tiles, and also renews the button, whose text and refusal
    /// may differ once the item lies elsewhere.
    /// </summary>
    private void Do(Action action)
    {
        action();
        Refresh();
    }
}
