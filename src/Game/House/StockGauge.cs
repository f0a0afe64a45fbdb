/*
 * Shows one store as a sign, its amount out of its cap, the daily income and a bar. The
 * constructor reads the stocks once and keeps no link to them, so a change needs a new gauge.
 */
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One store: what lies in it, how much it holds, and what each day brings.</summary>
public sealed class StockGauge : Row
{
    public StockGauge(Stocks stocks, Stock stock, int income)
    {
        var (held, cap) = (stocks[stock], stocks.Cap(stock));
        // At or over the cap counts as full; then a red word takes the place of the income.
        var isFull = held >= cap;
        Fill = Fill.Width;
        Spacing = 14;
        TakesPointer = true;
        Tip = StockWords.TipOf(stocks, stock);
        // The bar takes a share: 300 of 400 gives .75. The cast to float comes before the
        // division, which in whole numbers would give 0 there.
        Add(
            new Picture(Icons.Of(stock)) { Size = new(38) },
            new Column
            {
                Fill = Fill.Width,
                Spacing = 3,
                Children =
                [
                    new Row
                    {
                        Fill = Fill.Width,
                        Spacing = 10,
                        Children =
                        [
                            new Label(Words.NameOf(stock), TextStyle.Button),
                            new Label(isFull ? EstateTexts.Full : string.Format(EstateTexts.ADay, income), TextStyle.Note) { Fill = Fill.Width, Colour = isFull ? Palette.Red : Palette.SoftInk },
                            new Label($"{held:N0} / {cap:N0}", TextStyle.SmallAmount),
                        ],
                    },
                    new ProgressBar((float)held / cap) { Fill = Fill.Width },
                ],
            });
    }
}
