using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Goods on a blanket or on a counter, for the party's coppers: a peddler's, a hall's, the travelling merchant's.</summary>
public sealed class PeddlerStallLayout : ShopLayout
{
    private readonly RoadStall stall;

    public PeddlerStallLayout(MainHub hub, RoadStall stall, string? title = null, string keeper = "unit.weaver-knot")
        : base(hub, ShopTexts.Buy, keeper, hub.Life.Party.LandHere)
    {
        this.stall = stall;
        Seal = "menu.peddler";
        Title = title ?? PartyScreenTexts.Peddler;
        RefreshOn<PartyMoneyChanged>();
    }

    protected override IReadOnlyList<Ware> Wares => [.. stall.Wares.Select(WareOf)];

    private Ware WareOf(RoadWare ware) =>
        Ware.Of(Hub, ware.Item, ThingTile.NameOf(ware.Item), [], stall.Refusal(ware), () => stall.Buy(ware, Refresh), Life.Party.Team.Inventory) with
        {
            Purse = new("purse.coppers", ware.Price, Life.Party.Team.Money),
            Key = ware,
            Strength = RoadGoods.StrengthOf(ware.Item),
            Note = RoadGoods.NoteOn(ware.Item),
            Sheet = () => RoadGoods.SheetOf(ware.Item),
        };
}
