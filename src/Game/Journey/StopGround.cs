using Mistvale.Engine;
using Mistvale.Journey;

namespace Mistvale.Screens;

/// <summary>What it looks like where the party stands: the land in the middle of the ring, with mist around it.</summary>
public sealed class StopGround : Node
{
    private static readonly LandCut Clearing = new(492, .18f);
    private static readonly Daylight Noon = Daylight.At(6);

    private readonly PartyJourney game;
    private readonly LandView land;

    public StopGround(PartyJourney game)
    {
        this.game = game;
        Size = new(880, 410);
        land = Add(new LandView(() => Noon, game.LandHere) { Cut = Clearing, Position = new(90, 82), Fill = Fill.None, Size = new(700, 246) });
    }

    protected override void OnFrame(float seconds) => land.Land = game.LandHere;

    protected override void DrawAbove(Painter painter) => painter.Picture("light/clearing", Bounds);
}
