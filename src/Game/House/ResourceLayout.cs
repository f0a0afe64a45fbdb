using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>All that the house has and earns; from here on to its kitchen, its workshop and its builders.</summary>
public sealed class ResourceLayout : BaseLayout
{
    private static readonly Stock[] Stored = [.. Enum.GetValues<Stock>().Where(Stocks.IsLimited)];
    private static readonly Stock[] Carried = [.. Enum.GetValues<Stock>().Except(Stored)];

    private readonly Column stores = new() { Fill = Fill.Width, Spacing = 6 };
    private readonly Grid purse = new() { Fill = Fill.Width, Columns = 2, Spacing = new(12, 4) };

    public ResourceLayout(MainHub hub)
        : base(hub)
    {
        Format = PanelFormat.Page;
        Title = EstateTexts.Stocks;
        Seal = "menu.estate";
        Content.Add(new Column { Fill = Fill.Both, Spacing = 8, Children = [stores, purse] });
        Footer.Add(
            new Button(EstateTexts.Kitchen, () => hub.Show(new WorkshopLayout(hub, isKitchen: true))),
            new Button(EstateTexts.Workshop, () => hub.Show(new WorkshopLayout(hub, isKitchen: false))),
            NewsMark.On(new Button(EstateTexts.BuildOn, () => hub.Show(new EstateLayout(hub))), hub, NoticeSlot.Stores));
        RefreshOn<StockChanged>();
    }

    /// <summary>Kitchen and workshop are one press away.</summary>
    protected override void OnShow() => LandView.Prepare(Stage.Services.Pictures, Life.Catalogues.Places.LandOf(Life.Hero.Faction ?? PlaceIds.Roadside));

    protected override void Refresh()
    {
        var stocks = Life.Progress.Stocks;
        stores.Clear();
        foreach (var stock in Stored)
            stores.Add(new StockShelf(Life, stock, Life.Events.Income(stock)));

        purse.Clear();
        foreach (var stock in Carried)
            Carry(Words.IdOf(stock), stocks[stock], WayToSpend(stock));

        Carry("resource.stamina", Life.Progress.Means.Stamina);

        // The first of a line has no family to be wise for him, and nobody misses what he doesn't know.
        if (Life.Progress.Lineage.Wisdom > 0)
            Carry("resource.wisdom", Life.Progress.Lineage.Wisdom);
    }

    private void Carry(string id, int held, Action? spend = null) => purse.Add(new PurseRow(id, held, spend));

    /// <summary>Shop and bouts are open to whoever is on the map, and no way out of a fight.</summary>
    private Action? WayToSpend(Stock stock) => stock switch
    {
        Stock.Merit when Life.Hero.Faction is { } hall && Life.Map.FindPlace(hall) is not null => () => Hub.GoTo(hall),
        Stock.Jade when Hub.Place is null => () => Hub.Show(new DailyShopLayout(Hub)),
        Stock.Amber => () => Hub.Show(new GearLayout(Hub)),
        Stock.Lots when Hub.Place is null => () => Hub.Show(new ProfileDuelLayout(Hub)),
        _ => null,
    };
}
