/*
 * Shows the receiver of a gift on top and, below, a row for each thing the hero could give. Gifts
 * supplies the offers and carries out the giving; a row's button hands it the chosen gift together
 * with the page's Refresh, which draws receiver and offers again.
 */
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>What the hero has that somebody would be glad of, and how glad.</summary>
public sealed class GiftLayout : BaseLayout
{
    private readonly Gifts gifts;
    private readonly Node receiver = new() { Fill = Fill.Width, Height = 108 };
    private readonly LongList<Gift> list;

    public GiftLayout(MainHub hub, Unit unit)
        : base(hub)
    {
        gifts = new Gifts(Life, unit);
        Format = PanelFormat.Page;
        Title = GiftTexts.Title;
        Seal = "menu.gifts";
        // The list starts 116 down because the receiver above it is 108 high, which leaves a gap
        // of 8. Whoever changes one number has to change the other.
        list = new(gift => new GiftRow(this, gift)) { WhenEmpty = GiftTexts.Nothing, Margin = new(0, 116, 0, 0), RowHeight = 60 };
        Content.Add(receiver, list);
    }

    protected override void Refresh()
    {
        var unit = gifts.Receiver;
        // Taste, portrait and goodwill are read while the row is built, so the old one is thrown
        // away and a new one made at each refresh.
        receiver.Clear();
        receiver.Add(new Row
        {
            Fill = Fill.Width,
            Spacing = 16,
            Children =
            [
                new Portrait(unit.Portrait ?? "") { Size = new(104), Frame = FactionColours.Of(unit.Faction) },
                new Column
                {
                    Fill = Fill.Width,
                    Children =
                    [
                        new Label(unit.DisplayName, TextStyle.Name) { Fill = Fill.Width, MaxLines = 1 },
                        new Label(unit.GiftTaste is { } taste ? string.Format(GiftTexts.Wish, taste.Text) : GiftTexts.NoTaste, TextStyle.Note) { Fill = Fill.Width, MaxLines = 2 },
                        UnitWords.GoodwillLine(Life, unit),
                    ],
                },
            ],
        });
        // Offers are asked for again each time, so that counts and worth in the rows come from the
        // present state and not from the one before the last gift.
        list.Items = gifts.Offers;
    }

    private sealed class GiftRow : ListRow
    {
        private readonly Gift gift;

        public GiftRow(GiftLayout layout, Gift gift)
        {
            this.gift = gift;
            Sound = null;
            // A gift without an item is jade: it has no description of its own and takes the jade
            // tip here and the jade icon below.
            Tip = new HoverTip(gift.Name, gift.Item?.Description ?? GiftTexts.JadeTip);
            Add(new Row
            {
                Fill = Fill.Both,
                Padding = new(12, 0, 10, 0),
                Spacing = 12,
                Children =
                [
                    new Picture(gift.Item is { } item ? Icons.Of(item) : "icons/resource.jade") { Size = new(36) },
                    new Column
                    {
                        Fill = Fill.Width,
                        Children =
                        [
                            new Label(gift.Name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1 },
                            new Label(string.Format(GiftTexts.Worth, gift.Worth), TextStyle.Second),
                        ],
                    },
                    new Label($"× {gift.Count}", TextStyle.SmallAmount),
                    new Button(GiftTexts.Give, () => layout.gifts.Give(gift, layout.Refresh)) { Width = 84, Height = 36 },
                ],
            });
        }

        public override string Says => gift.Name;
    }
}
