using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The court of a hall on the evening when somebody with a lamp stands before it. One goes back into the valley before another comes up.</summary>
public sealed class EveningCourt : Node
{
    private const float SecondsToGo = .2f;
    private const float SecondsToCome = .6f;

    private static readonly Daylight Dusk = new(Warmth: .4f, Night: .65f, Lamps: 1, Mist: 0);

    private string shown = "";

    public EveningCourt()
    {
        Fill = Fill.Both;
        Opacity = 0;
        Lighting = Dusk.InPlaces;

        // Here every hall has its door: whoever walks up to it comes closer to this point.
        Pivot = new(.5f, .36f);
    }

    /// <summary>Whose court it is.</summary>
    public string Faction { get; set; } = "";

    /// <summary>Sends for a court that may soon be looked at.</summary>
    public static void Prepare(PictureStore pictures, string faction) =>
        pictures.Prepare(ArenaGround.PictureOf(faction), ArenaGround.PictureOf(faction) + MapPictures.Lamps);

    /// <summary>Where a landscape lies that covers all of a window.</summary>
    public static Box Cover(Box window)
    {
        var size = ArenaGround.LandSize * Math.Max(window.Width / ArenaGround.LandSize.X, window.Height / ArenaGround.LandSize.Y);
        return new((window.Size - size) / 2, size);
    }

    protected override void OnFrame(float seconds)
    {
        Opacity = Math.Clamp(Opacity + (shown == Faction ? seconds / SecondsToCome : -seconds / SecondsToGo), 0, 1);
        var wanted = ArenaGround.PictureOf(Faction);
        if (Opacity <= 0 && Stage.Services.Pictures.IsSettled(wanted) && Stage.Services.Pictures.IsSettled(wanted + MapPictures.Lamps))
            shown = Faction;
    }

    protected override void Draw(Painter painter) => ArenaGround.Draw(painter, ArenaGround.PictureOf(shown), Cover(Bounds), new(0, 0, 1, 1), lamps: 1);
}
