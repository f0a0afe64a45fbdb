using Mistvale.Life;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whoever leads the party, on the ring road.</summary>
public sealed class PartyToken : Node
{
    private readonly Playthrough life;
    private Figure? figure;
    private Color robe;

    public PartyToken(Playthrough life)
    {
        this.life = life;
        Size = new(62, 68);
    }

    /// <summary>An heir goes on with what was told of somebody else, until he tells it anew.</summary>
    public required Unit Leader
    {
        set => (figure, robe) = (new Figure(value) { IsAtEase = true }, FactionColours.RobeOf(life, value));
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture("map/ring", new(4, 52, 54, 20), Palette.Red);
        figure!.Draw(painter, Bounds, robe, looksLeft: false);
    }
}
