using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whoever leads the party, on the ring road.</summary>
public sealed class PartyToken : Node
{
    private readonly Color robe;
    private Figure? figure;

    public PartyToken(Unit hero)
    {
        robe = FactionColours.RobeOf(hero);
        Size = new(62, 68);
    }

    /// <summary>An heir goes on with what was told of somebody else, until he tells it anew.</summary>
    public required Unit Leader
    {
        set => figure = new Figure(value) { IsAtEase = true };
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture("map/ring", new(4, 52, 54, 20), Palette.Red);
        figure!.Draw(painter, Bounds, robe, looksLeft: false);
    }
}
