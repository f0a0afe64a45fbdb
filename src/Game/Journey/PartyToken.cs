using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>Whoever leads the party, on the ring road.</summary>
public sealed class PartyToken : Node
{
    private readonly Figure leader;
    private readonly Color robe;

    public PartyToken(Unit hero)
    {
        leader = new Figure(hero) { IsAtEase = true };
        robe = FactionColours.RobeOf(hero.Faction);
        Size = new(62, 68);
    }

    protected override void Draw(Painter painter)
    {
        painter.Picture("map/ring", new(4, 52, 54, 20), Palette.Red);
        leader.Draw(painter, Bounds, robe, looksLeft: false);
    }
}
