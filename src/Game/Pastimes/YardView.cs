using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>
/// A piece of land, and somebody at work on it. It takes whatever room a page has left; where that is too little, there
/// is nothing to be seen.
/// </summary>
public sealed class YardView : Node
{
    /// <summary>For people to be seen; an empty land is content with less.</summary>
    private const float LeastHigh = 110;
    private const float Ground = 188;
    private const float Apart = 136;
    private const float FootOfThings = 12;
    private const float Largest = 1.4f;
    private const float OnPeople = .7f;
    private const float OfChildren = .7f;
    private const float SecondsPerBlow = 1.9f;

    private readonly MainHub hub;
    private readonly LandView land;
    private readonly Node people = new() { Size = new(440, Ground + 14), Anchor = Anchor.Bottom, Pivot = new(.5f, 1) };
    private Idler? worker;
    private Picture? thing;
    private FightingStyle? way;
    private float untilBlow;

    public YardView(MainHub hub)
    {
        this.hub = hub;
        Fill = Fill.Both;
        land = Add(new LandView(hub) { Cut = LandCut.Strip, Children = [people] });
    }

    public string Land
    {
        set => land.Land = value;
    }

    /// <summary>Nobody is there.</summary>
    public void Empty()
    {
        people.Clear();
        (worker, thing, way) = (null, null, null);
        land.Cut = LandCut.Strip;
    }

    /// <param name="unit">Who is at work.</param>
    /// <param name="picture">At what; none: there is nothing but the yard.</param>
    /// <param name="blow">What it is struck with; none: somebody stands there and thinks.</param>
    /// <param name="isReading">He has a book open.</param>
    public void Show(Unit unit, string? picture, FightingStyle? blow, bool isReading = false)
    {
        Empty();
        way = blow;
        land.Cut = LandCut.Yard;
        untilBlow = .5f;
        var middle = people.Size.X / 2;
        if (picture is not null)
        {
            var size = HoursScene.SizeOf(picture);
            thing = people.Add(new Picture(picture) { Size = size, IsMirrored = true, Pivot = new(.5f, 1), Position = new(middle + ((Apart - size.X) / 2), Ground + FootOfThings - size.Y) });
        }

        worker = people.Add(new Idler(hub, unit) { Position = new Vector2(thing is null ? middle : middle - (Apart / 2), Ground) - Idler.Feet });
        if (isReading)
            worker.Read();
    }

    /// <param name="face">The one that it has until it is grown.</param>
    public void ShowChild(Unit child, string face)
    {
        Empty();
        land.Cut = LandCut.Yard;
        worker = people.Add(new Idler(hub, child, face) { Position = new Vector2(people.Size.X / 2, Ground) - Idler.Feet, Scale = new(OfChildren) });
    }

    protected override Vector2 MeasureContent(Vector2 room) => Vector2.Zero;

    protected override void OnFrame(float seconds)
    {
        land.Visible = worker is null || Bounds.Height >= LeastHigh;
        people.Scale = new(Math.Min(Largest, Bounds.Height / people.Size.Y));
        people.Lighting = hub.Daylight.Now.InPlaces.Weakened(OnPeople);
        untilBlow -= seconds;
        if (way is not { } style || untilBlow > 0)
            return;

        untilBlow = hub.Game.Settings.MotionOn ? SecondsPerBlow : float.PositiveInfinity;
        worker!.Strike(style, thing);
    }
}
