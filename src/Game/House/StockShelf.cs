/*
 * Shows one limited stock as a line of text above a row of ten pictures that fill up from the
 * left. The outer constructor reads amount and cap once and hands the inner Shelf only their
 * share. Shelf then paints from that share on each draw, so a new amount needs a new StockShelf,
 * as ResourceLayout makes in its Refresh.
 */
using Mistvale.Core;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One store as a shelf with ten places: what lies there, what it is for and what each day brings.</summary>
public sealed class StockShelf : Column
{
    public StockShelf(Realm realm, Stock stock, int income)
    {
        var stocks = realm.Progress.Stocks;
        var (held, cap) = (stocks[stock], stocks.Cap(stock));
        var isFull = held >= cap;
        Fill = Fill.Width;
        TakesPointer = true;
        Tip = StockWords.TipOf(stocks, stock);
        Add(
            new Row
            {
                Fill = Fill.Width,
                Height = 28,
                Spacing = 8,
                Children =
                [
                    new Label(Words.NameOf(stock), TextStyle.Name),
                    new Label(Words.Explain(Words.IdOf(stock)), TextStyle.Note) { Fill = Fill.Width, MaxLines = 1, Colour = Palette.SoftInk },
                    new Label(isFull ? EstateTexts.Full : string.Format(EstateTexts.ADay, income), TextStyle.Second) { Colour = isFull ? Palette.Red : Palette.SoftInk },
                    new Label($"{held:N0} / {cap:N0}", TextStyle.SmallAmount),
                ],
            },
            new Shelf(Icons.Of(stock), (float)held / cap));
    }

    private sealed class Shelf : Node
    {
        private const int Places = 10;
        private const float Thing = 32;

        private readonly string icon;
        private readonly float share;

        public Shelf(string icon, float share)
        {
            (this.icon, this.share) = (icon, share);
            Fill = Fill.Width;
            // The line is drawn from Thing - 2 and is 6 high, so it ends exactly at this height.
            Height = Thing + 4;
        }

        protected override void Draw(Painter painter)
        {
            // Painted first, so that the things stand in front of the board.
            painter.Part(Kit.RowLine, new(0, Thing - 2, Bounds.Width, 6));
            for (var place = 0; place < Places; place++)
            {
                // Nine steps between ten places put the last picture flush with the right edge: at
                // a width of 392 each step is 40 and the last starts at 360.
                var box = new Box(place * (Bounds.Width - Thing) / (Places - 1), 0, Thing, Thing);
                // A share of .45 makes 4.5 places: the first four get 1, the fifth .5 and the rest
                // 0. The clamp also keeps an overfull store at ten whole things.
                var filled = Math.Clamp((share * Places) - place, 0, 1);
                // The faint picture marks the whole place; the strong one covers only its lower
                // part, so a half-filled thing starts 16 down and is 16 high.
                painter.Picture(icon, box, Color.White * .16f);
                painter.Picture(icon, new(box.X, Thing * (1 - filled), Thing, Thing * filled), new(0, 1 - filled, 1, 1));
            }
        }
    }
}
