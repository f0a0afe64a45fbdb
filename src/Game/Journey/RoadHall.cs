/*
 * Draws one hall as a pressable row, with its houses, name, state and strength. The constructor
 * reads the state from StopHouses once and writes it into the labels, so a row has to be made anew
 * to show that a hall has fallen or opened.
 */
using Mistvale.Journey;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>One of the twelve: its houses, how strong it is, and whether it is beaten, open, or still to be earned.</summary>
public sealed class RoadHall : Pressable
{
    /// <summary>
    /// The houses and the words below them are hung from this same height, so they move together.
    /// </summary>
    private const float Foot = 92;

    private readonly RouteStop stop;
    private readonly bool isNext;

    public RoadHall(PartyJourney party, RouteStop stop)
    {
        this.stop = stop;
        // Settled when the row is made, and not asked again while drawing.
        isNext = stop == party.NextHall;
        Fill = Fill.Width;
        Height = 164;
        var houses = Add(new StopHouses(party, stop, .86f) { Anchor = Anchor.Top, Margin = new(0, Foot, 0, 0) });
        // Beaten is asked before shut, so a beaten hall never shows the merit it asks for. The
        // stop must have a hall, since its merit and tier are read without a check.
        var state = houses.IsBeaten ? PartyScreenTexts.Beaten : houses.IsShut ? string.Format(PartyScreenTexts.OpensAt, stop.Hall!.Merit) : PartyScreenTexts.Open;
        Add(new Column
        {
            Anchor = Anchor.Top,
            Margin = new(0, Foot, 0, 0),
            Align = Align.Centre,
            Children =
            [
                new Label(stop.Name, TextStyle.Name) { MaxLines = 1 },
                new Row
                {
                    Spacing = 10,
                    Children =
                    [
                        new Label(state, TextStyle.Button) { Colour = houses.IsBeaten || houses.IsShut ? Palette.SoftInk : null },
                        new Label(string.Format(PartyScreenTexts.Strength, stop.Hall!.Tier), TextStyle.Note) { Colour = Palette.SoftInk },
                    ],
                },
            ],
        });
    }

    public override string Says => stop.Name;

    protected override void Draw(Painter painter)
    {
        // The next hall keeps its chosen look even under the pointer.
        if (isNext || IsHovered)
            painter.Part(isNext ? Kit.RowChosen : Kit.RowHover, Bounds);
    }
}
