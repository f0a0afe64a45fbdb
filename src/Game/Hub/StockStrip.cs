using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>What the house has, always in sight. Pointing at one tells what it is for and how much fits.</summary>
public sealed class StockStrip : Strip
{
    private static readonly Stock[] Shown = [Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs, Stock.Lore];

    public StockStrip(MainHub hub)
    {
        Anchor = Anchor.Top;
        Margin = new(0, 12, 0, 0);
        Padding = new(18, 6);
        Spacing = 4;
        Position = new(8, 0);
        foreach (var stock in Shown)
            Add(new Amount(hub, stock));
    }

    private sealed class Amount : Pressable
    {
        private readonly MainHub hub;
        private readonly Stock stock;

        public Amount(MainHub hub, Stock stock)
        {
            this.hub = hub;
            this.stock = stock;
            Name = stock.ToString();
            Size = new(106, 28);
            CanFocus = false;
            Clicked = () => hub.Show(new ResourceLayout(hub));
            Add(new Picture(Icons.Of(stock)) { Size = new(28) }, new LiveAmount(() => hub.Life.Progress.Stocks[stock]) { Position = new(36, 2) });
        }

        protected override HoverTip? TipNow => StockWords.TipOf(hub.Life.Progress.Stocks, stock);
    }
}
