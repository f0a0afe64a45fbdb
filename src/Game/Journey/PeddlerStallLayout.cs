using Mistvale.Journey;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Goods on a blanket or on a counter, for the party's coppers: a peddler's, a hall's, the travelling merchant's.</summary>
public sealed class PeddlerStallLayout : ShopLayout
{
    private readonly RoadStall stall;

    public PeddlerStallLayout(MainHub hub, RoadStall stall, string? title = null)
        : base(hub, ShopTexts.Buy)
    {
        this.stall = stall;
        Seal = "menu.peddler";
        Title = title ?? PartyScreenTexts.Peddler;
        RefreshOn<PartyMoneyChanged>();
    }

    protected override IReadOnlyList<Ware> Wares => [.. stall.Wares.Select(WareOf)];

    private Ware WareOf(RoadWare ware) =>
        Ware.Of(Hub, ware.Item, ware.Item.Name, [], stall.Refusal(ware), () => stall.Buy(ware, Refresh), Life.Party.Team.Inventory) with
        {
            Purse = new("purse.coppers", ware.Price, Life.Party.Team.Money),
            Key = ware,
            Note = RoadGoods.NoteOn(ware.Item),
            Sheet = () => RoadGoods.SheetOf(ware.Item),
        };
}
