/*
 * Lists the amount of each Stock value, read anew from Life.Progress on opening and after each
 * StockChanged.
 */
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>All that the house has.</summary>
public sealed class ResourceLayout : BaseLayout
{
    private readonly Column rows = new() { Fill = Fill.Width, Spacing = 6 };

    public ResourceLayout(MainHub hub)
        : base(hub)
    {
        StandAtRight();
        Seal = "menu.estate";
        Content.Add(new ScrollView(rows));
        RefreshOn<StockChanged>();
    }

    protected override void Refresh()
    {
        // The rows are built anew each time, so without this every refresh would append another
        // full list.
        rows.Clear();
        foreach (var stock in Enum.GetValues<Stock>())
            rows.Add(new Label($"{StockWords.NameOf(stock)}: {Life.Progress.Stocks[stock]:N0}"));
    }
}
