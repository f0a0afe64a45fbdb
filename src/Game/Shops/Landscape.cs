using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>A land in the light of the hour, as large as the window.</summary>
public sealed class Landscape(MainHub hub, string land) : Node
{
    private const float SecondsToCome = .3f;

    /// <summary>One stands close to the houses, and a little below them.</summary>
    private const float Near = 1.3f;
    private const float Level = .2f;

    private readonly string picture = ArenaGround.PictureOf(land);
    private float seen = -1;

    protected override void OnFrame(float seconds)
    {
        // Where one stands already it is there at once.
        var isThere = Stage.Services.Pictures.IsSettled(picture);
        seen = seen < 0 ? isThere ? 1 : 0 : Math.Min(1, seen + (isThere ? seconds / SecondsToCome : 0));
        Opacity = Math.Max(seen, .001f);
        Lighting = hub.Daylight.Now.InPlaces;
    }

    protected override void Draw(Painter painter)
    {
        var size = ArenaGround.LandSize * (Near * Math.Max(Bounds.Width / ArenaGround.LandSize.X, Bounds.Height / ArenaGround.LandSize.Y));
        ArenaGround.Draw(painter, picture, new((Bounds.Size - size) * new Vector2(.5f, Level), size), new(0, 0, 1, 1), hub.Daylight.Now.Lamps);
    }
}
