namespace Mistvale.Screens;

/// <summary>
/// A land in the light of its hour: as a framed strip, or as large as the window. It comes up once it can be seen, and goes
/// before another one comes.
/// </summary>
public sealed class LandView : Node
{
    private const float SecondsToGo = .15f;
    private const float SecondsToCome = .35f;

    private readonly Func<Daylight> hour;
    private string shown = "";
    private float strength;
    private bool hasBegun;

    public LandView(MainHub hub, string land = "")
        : this(() => hub.Daylight.Now, land)
    {
    }

    public LandView(Func<Daylight> hour, string land = "")
    {
        this.hour = hour;
        Land = land;
        Fill = Fill.Width;
        Height = 168;
    }

    public string Land { get; set; }

    /// <summary>Where there is less room, it is a sliver and not a view, and nothing of it is shown.</summary>
    public float LeastHeight { get; init; } = 70;

    /// <summary>How much of it is to be seen. Anything but a strip takes all the room there is.</summary>
    public LandCut Cut
    {
        get;
        set => (field, Fill, Height) = (value, Fill.Both, 0);
    } = LandCut.Strip;

    /// <summary>It is there as soon as somebody wants to see it.</summary>
    public bool IsThere => IsSettled(Land);

    private bool IsSliver => Bounds.Height < LeastHeight;

    /// <summary>Sends for a land that may soon be looked at.</summary>
    public static void Prepare(PictureStore pictures, string land) =>
        pictures.Prepare(ArenaGround.PictureOf(land), ArenaGround.PictureOf(land) + MapPictures.Lamps);

    protected override void OnFrame(float seconds)
    {
        Lighting = hour().InPlaces;
        if (Land == "")
            return;

        // Where one stands already it is there at once.
        if (!hasBegun && IsThere)
            (shown, strength) = (Land, 1);

        hasBegun = true;
        strength = Math.Clamp(strength + (shown == Land ? seconds / SecondsToCome : -seconds / SecondsToGo), 0, 1);
        if (strength <= 0 && IsThere)
            shown = Land;

        // Nobody stands there without ground.
        for (var child = 0; child < Children.Count; child++)
            Children[child].Opacity = IsSliver ? 0 : strength;
    }

    protected override void Draw(Painter painter)
    {
        if (strength <= 0 || IsSliver)
            return;

        var (picture, part) = (ArenaGround.PictureOf(shown), Cut.In(Bounds.Size));
        painter.Picture(picture, Bounds, part, Color.White * strength);
        if (hour().Lamps > .01f)
            painter.Shine(picture + MapPictures.Lamps, Bounds, part, Color.White * (strength * hour().Lamps));
    }

    protected override void DrawAbove(Painter painter)
    {
        // An empty frame would be a picture of nothing.
        if (Cut.IsFramed && !IsSliver && shown != "")
            painter.Part(Kit.PortraitOutline, Bounds);
    }

    private bool IsSettled(string land)
    {
        var picture = ArenaGround.PictureOf(land);
        var pictures = Stage.Services.Pictures;

        // Both are asked for at once.
        var hasLamps = hour().Lamps <= 0 || pictures.IsSettled(picture + MapPictures.Lamps);
        return pictures.IsSettled(picture) && hasLamps;
    }
}
