/*
 * Builds a row of five stocks, each a pressable amount that opens the resource page and explains
 * itself when pointed at.
 */
using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>What the house has, always in sight. Pointing at one tells what it is for and how much fits.</summary>
public sealed class StockStrip : Strip
{
    /// <summary>
    /// The order here is the order in which the amounts are added to the strip.
    /// </summary>
    private static readonly Stock[] Shown = [Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs, Stock.Lore];

    public StockStrip(MainHub hub)
    {
        Anchor = Anchor.Top;
        Margin = new(0, 8, 0, 0);
        Padding = new(18, 4);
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
            Size = new(106, NamedAmount.High);
            CanFocus = false;
            Clicked = () => hub.Show(new ResourceLayout(hub));
            // Handed over as a function, not a number, so the amount can be read again after the
            // stock changes.
            Add(new NamedAmount(Icons.Of(stock), Words.NameOf(stock), () => hub.Life.Progress.Stocks[stock]));
        }

        /// <summary>
        /// Made afresh whenever it is asked for, because debt and cap can change while the strip
        /// stays.
        /// </summary>
        protected override HoverTip? TipNow => StockWords.TipOf(hub.Life.Progress.Stocks, stock);
    }
}
