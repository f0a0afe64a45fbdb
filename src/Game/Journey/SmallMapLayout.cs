/*
 * Draws the ring road as a node of fixed size, centred at the top over a land picture that fits
 * itself to the window's width. The constructor makes one mark per stop and then the token; from
 * then on the token moves only when WalkToStop is called. Both placements read the party's current
 * stop, so the game must have changed its stop before the walk begins.
 */
using Mistvale.Engine;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The whole ring road at once, with every stop and the party's token. Pressing a stop asks to go there.</summary>
public sealed class SmallMapLayout : Node
{
    private const string Land = "map/journey";
    private const float LandWidth = 1600;
    private const float LandHeight = 760;
    private const float EdgeShare = .1f;
    private const float SecondsOnTheWay = .7f;

    private readonly PartyScreen screen;
    private readonly Node ring = new() { Anchor = Anchor.Top, Size = new(RingRoad.Width, RingRoad.Height) };
    private readonly PartyToken token;

    public SmallMapLayout(PartyScreen screen)
    {
        this.screen = screen;
        Fill = Fill.Both;
        foreach (var stop in screen.Game.Stops)
            ring.Add(new StopMark(screen, stop) { Order = stop.Point.Y });

        token = ring.Add(new PartyToken(screen.Hub.Life.Hero) { Order = RingRoad.Height });
        // PlaceOfToken reads the token's size, so the token has to exist first.
        token.Position = PlaceOfToken;
        Add(ring);
    }

    private Vector2 PlaceOfToken
    {
        get
        {
            var point = screen.Game.Stop.Point;
            return new(point.X - (token.Size.X / 2), point.Y - token.Size.Y + 16);
        }
    }

    public void WalkToStop()
    {
        PlaySound("step");
        token.MoveTo(PlaceOfToken.X, PlaceOfToken.Y, SecondsOnTheWay);
    }

    protected override void Draw(Painter painter)
    {
        painter.Rectangle(Bounds, Palette.MapPaper);
        // A window 2000 wide leaves 200 on either side; one of 1600 or less leaves nothing to
        // fill.
        var side = (Bounds.Width - LandWidth) / 2;
        painter.Picture(Land, new(side, 0, LandWidth, LandHeight));
        if (side <= 0)
            return;

        // Wider windows see more of the same paper.
        painter.Picture(Land, new(0, 0, side, LandHeight), new Vector4(EdgeShare, 0, 0, 1));
        // The share runs backwards, from 1 to .9, which mirrors the edge so that it meets the land
        // without a seam.
        painter.Picture(Land, new(side + LandWidth, 0, side, LandHeight), new Vector4(1, 0, 1 - EdgeShare, 1));
    }
}
