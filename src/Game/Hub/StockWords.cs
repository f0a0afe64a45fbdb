using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What each good is called and good for.</summary>
public static class StockWords
{
    public static string NameOf(Stock stock) => Words.Name(IdOf(stock));

    public static HoverTip TipOf(Stocks stocks, Stock stock) => new(
        NameOf(stock),
        Stocks.IsLimited(stock)
            ? $"{Words.Explain(IdOf(stock))}\n{string.Format(HubTexts.OfCap, stocks[stock], stocks.Cap(stock))}"
            : Words.Explain(IdOf(stock)));

    public static string IdOf(Stock stock) => $"resource.{stock.ToString().ToLowerInvariant()}";
}
