using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Screens;

/// <summary>The whole ring road at once, with every stop and the party's token. Pressing a stop asks to go there.</summary>
public sealed class RingRoadLayout : Node
{
    public const string Land = "map/journey";

    private const float LandWidth = 1600;
    private const float LandHeight = 760;
    private const float EdgeShare = .1f;

    /// <summary>So much of the picture is bare above the first tree.</summary>
    private const float AboveTrees = .08f;
    private const float SecondsOnTheWay = .7f;
    private const float UsualHeight = 720;

    /// <summary>The road is painted, and only a little of the evening falls on it.</summary>
    private const float OnPaper = .4f;

    private readonly PartyScreen screen;
    private readonly Node ring = new() { Anchor = Anchor.Top, Size = new(RingRoad.Width, RingRoad.Height) };
    private readonly PartyToken token;
    private readonly StopGround ground;

    public RingRoadLayout(PartyScreen screen)
    {
        this.screen = screen;
        Fill = Fill.Both;
        ground = ring.Add(new StopGround(screen.Hub) { Position = new(200, 70), Order = -1 });
        foreach (var stop in screen.Game.Stops)
            ring.Add(new StopMark(screen, stop) { Order = stop.Point.Y });

        token = ring.Add(new PartyToken(screen.Hub.Life) { Leader = Leader, Order = RingRoad.Height });
        token.Position = PlaceOfToken;
        Add(ring);
    }

    private Unit Leader => screen.Game.Team.Leader ?? screen.Hub.Life.Hero;

    private Vector2 PlaceOfToken
    {
        get
        {
            var point = screen.Game.Stop.Point;
            return new(point.X - (token.Size.X / 2), point.Y - token.Size.Y + 16);
        }
    }

    /// <summary>How far the ring stands below its usual place, so that a high window has no empty half.</summary>
    public static float Lowered(Vector2 window) => Math.Max(0, (window.Y - UsualHeight) / 2);

    public void WalkToStop()
    {
        PlaySound("step");
        token.Leader = Leader;
        token.MoveTo(PlaceOfToken.X, PlaceOfToken.Y, SecondsOnTheWay);
    }

    protected override void OnFrame(float seconds)
    {
        ring.Margin = new(0, Lowered(Bounds.Size), 0, 0);
        ground.Opacity = screen.Hub.Frame.Shown;
        Lighting = screen.Hub.Daylight.Now.OnMap.Weakened(OnPaper);
    }

    protected override void Draw(Painter painter)
    {
        painter.Rectangle(Bounds, Palette.MapPaper);
        var top = Lowered(Bounds.Size);
        DrawLand(painter, top, LandHeight, 0, 1);
        if (top > 0)
        {
            var foot = top + LandHeight;
            var below = Math.Max(0, Bounds.Height - foot);
            DrawLand(painter, 0, top, AboveTrees, 0);
            DrawLand(painter, foot, below, 1, 1 - (below / LandHeight));
        }
    }

    /// <summary>Wider and higher windows see more of the same paper, mirrored at its edges.</summary>
    private void DrawLand(Painter painter, float y, float height, float from, float to)
    {
        var side = (Bounds.Width - LandWidth) / 2;
        painter.Picture(Land, new(side, y, LandWidth, height), new Vector4(0, from, 1, to));
        if (side <= 0)
            return;

        painter.Picture(Land, new(0, y, side, height), new Vector4(EdgeShare, from, 0, to));
        painter.Picture(Land, new(side + LandWidth, y, side, height), new Vector4(1, from, 1 - EdgeShare, to));
    }
}
