/*
 * Lays out one ware as a row: picture, name and note, then price and count at the right end. The
 * constructor works everything out once from the ware, so a change in stock or choice shows only
 * in a new row. Of what may hinder a purchase, only WhyNot has an effect here, by hiding the tick.
 */
using Mistvale.Engine;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>A ware in a list: what it does, what it costs, how many one has.</summary>
public sealed class WareRow : ListRow
{
    private readonly Ware ware;

    public WareRow(MainHub hub, Ware ware, bool isChosen, Action clicked)
    {
        this.ware = ware;
        IsChosen = isChosen;
        Clicked = clicked;
        // A remark takes the place of the count: with no remark and 3 held, the text tells of 3;
        // with none held it is empty and its label is hidden.
        var count = ware.Remark != "" ? ware.Remark : ware.Held > 0 ? string.Format(ShopTexts.Have, ware.Held) : "";
        Add(new Row
        {
            Fill = Fill.Both,
            Padding = new(12, 0, 14, 0),
            Spacing = 12,
            Children =
            [
                new Picture(ware.Icon) { Size = new(40), Tint = Icons.TintOf(ware.Icon) },
                new Column
                {
                    Fill = Fill.Width,
                    Children =
                    [
                        new Label(ware.Name, TextStyle.Button) { Fill = Fill.Width, MaxLines = 1, IsToldBeside = true },
                        new Label(ware.Note, TextStyle.Second) { Fill = Fill.Width, MaxLines = 1, IsToldBeside = true },
                    ],
                },
                new Column
                {
                    Align = Align.End,
                    Children =
                    [
                        new Row
                        {
                            // The tick is for prices of two or more parts, as the tag shows only
                            // the first. A ware with an empty price must have a Purse, or First
                            // throws.
                            Spacing = 6,
                            Children =
                            [
                                new Picture("icons/sign.tick") { Size = new(20), Tint = Palette.Jade, Visible = ware.Price.Count > 1 && ware.WhyNot is null, Tip = ShopTexts.AllThere },
                                ware.Purse is { } purse ? new PriceTag(purse) : new PriceTag(hub.Life, ware.Price.First()),
                            ],
                        },
                        new Label($"[soft]{count}[/]", TextStyle.Note) { Visible = count != "" },
                    ],
                },
            ],
        });
    }

    public override string Says => ware.Name;
}
