using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Goods on a blanket or on a counter, for the party's coppers: a peddler's, a hall's, the travelling merchant's.</summary>
public sealed class PeddlerStallLayout : ShopLayout
{
    private readonly RoadStall stall;

    public PeddlerStallLayout(MainHub hub, RoadStall stall, string keeper, string? title = null)
        : base(hub, ShopTexts.Buy, keeper, hub.Life.Party.LandHere)
    {
        this.stall = stall;
        Seal = "menu.peddler";
        Title = title ?? PartyScreenTexts.Peddler;
        RefreshOn<PartyMoneyChanged>();
    }

    /// <summary>Of what lies there several times one sees the cheapest. Whoever buys it is shown the next.</summary>
    protected override IReadOnlyList<Ware> Wares => [.. stall.Wares.GroupBy(ware => ware.Item.Id).Select(same => WareOf([.. same.OrderBy(ware => ware.Price)]))];

    private Ware WareOf(RoadWare[] same)
    {
        var (ware, item) = (same[0], same[0].Item);
        var shown = Ware.Of(Hub, item, ThingTile.NameOf(item), [], stall.Refusal(ware), () => stall.Buy(ware, Refresh), Life.Party.Team.Inventory);

        // What is for fights does the same everywhere.
        if (!item.IsCarried)
            shown = shown with { Strength = RoadGoods.StrengthOf(item), Note = PartyPack.UseOf(item), Sheet = () => RoadGoods.SheetOf(item) };

        return shown with
        {
            Purse = new("purse.coppers", ware.Price, Life.Party.Team.Money) { Missing = Life.Party.MissingCoppers(ware.Price) },
            Key = item.Id,
            Sheet = () => SheetOf(shown, same),
        };
    }

    private static Node SheetOf(Ware shown, RoadWare[] same)
    {
        var sheet = shown.Sheet();
        if (same.Length > 1)
            sheet.Add(new Label(string.Format(same.Length == 2 ? PartyScreenTexts.AnotherAt : PartyScreenTexts.OthersFrom, same.Length - 1, same[1].Price), TextStyle.Note) { Fill = Fill.Width });

        return sheet;
    }
}
