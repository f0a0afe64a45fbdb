using Mistvale.Engine;
using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whoever leads the party, on the ring road.</summary>
public sealed class PartyToken : Node
{
    private readonly Figure leader;

    public PartyToken(Unit hero)
    {
        leader = new Figure(hero) { IsAtEase = true };
        Size = new(62, 68);
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture("map/ring", new(4, 52, 54, 20), Palette.Red);
        leader.Draw(painter, Bounds, Palette.OwnSide, looksLeft: false);
    }
}
