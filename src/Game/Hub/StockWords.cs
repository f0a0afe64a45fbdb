/*
 * Builds a stock's tip from its name, its explanation and, where one applies, a line on debt or
 * cap.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What each good is called and good for.</summary>
public static class StockWords
{
    /// <summary>
    /// Debt is tested first, so a limited stock at -30 tells of 30 owed and not of its cap.
    /// </summary>
    public static HoverTip TipOf(Stocks stocks, Stock stock) => new(
        Words.NameOf(stock),
        stocks[stock] < 0 ? $"{Words.Explain(Words.IdOf(stock))}\n{string.Format(HubTexts.Owed, -stocks[stock])}"
            : Stocks.IsLimited(stock) ? $"{Words.Explain(Words.IdOf(stock))}\n{string.Format(HubTexts.OfCap, stocks.Cap(stock))}"
            : Words.Explain(Words.IdOf(stock)));
}
