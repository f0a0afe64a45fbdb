using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>A strip of some ground in the light of the hour: its horizon, and the first steps of the floor.</summary>
public sealed class LandView : Node
{
    // In units of the painted ground. A long strip shows more of it, so that no hall loses its roof.
    private const float LeastWidth = 1060;
    private const float LeastHeight = 250;
    private const float Top = 24;

    // Less than this is a sliver, not a view.
    private const float LeastSeen = 70;

    private readonly float lamps;

    public LandView(MainHub hub, string land = "")
    {
        Land = land;
        Fill = Fill.Width;
        Height = 168;
        Lighting = hub.Daylight.Now.InPlaces;
        lamps = hub.Daylight.Now.Lamps;
    }

    public string Land { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Bounds.Height < LeastSeen)
            return;

        var size = ArenaGround.LandSize;
        var width = Math.Clamp(LeastHeight * Bounds.Width / Bounds.Height, LeastWidth, size.X);
        var seen = new Box((size.X - width) / 2, Top, width, width * Bounds.Height / Bounds.Width);
        ArenaGround.Draw(painter, ArenaGround.PictureOf(Land), Bounds, new(seen.X / size.X, seen.Y / size.Y, seen.Right / size.X, seen.Bottom / size.Y), lamps);
        painter.Part(Kit.PortraitOutline, Bounds);
    }
}
