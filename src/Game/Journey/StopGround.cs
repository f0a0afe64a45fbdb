using Mistvale.Journey;

namespace Mistvale.Screens;

/// <summary>What it looks like where the party stands: the land in the middle of the ring, with mist around it.</summary>
public sealed class StopGround : Node
{
    private static readonly LandCut Clearing = new(436, .243f);

    private readonly PartyJourney game;
    private readonly LandView land;

    public StopGround(MainHub hub)
    {
        game = hub.Life.Party;
        Size = new(880, 410);
        land = Add(new LandView(hub, game.LandHere) { Cut = Clearing, Position = new(98, 96), Fill = Fill.None, Size = new(684, 218) });
    }

    protected override void OnFrame(float seconds) => land.Land = game.LandHere;

    protected override void DrawAbove(Painter painter) => painter.Picture("light/clearing", Bounds);
}
