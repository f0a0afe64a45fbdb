using Mistvale.Roster;

namespace Mistvale.Screens;

/// <summary>
/// Where hours are spent: the land as large as the window, in a light that goes with them, and whoever is there. All of it
/// is laid out in the land's own units.
/// </summary>
public sealed class HoursScene : Node
{
    /// <summary>What is to be seen happens here, above the sheet with the words.</summary>
    public const float Ground = 440;

    /// <summary>Two stand here and talk to each other, or do not.</summary>
    public const float Left = Middle - 110;
    public const float Right = Middle + 110;
    public const float Middle = 860;

    /// <summary>From the middle of a low table to either cushion.</summary>
    public const float FromTable = 148;

    /// <summary>Where the pictures lie of all that one works at, or sits at.</summary>
    public const string Yard = "yard/";

    private const float Larger = 1.6f;
    private const float GroundAboveEdge = 300;
    private const float Closer = 1.06f;
    private const float OnPeople = .7f;
    private const float FootOfThings = 20;
    private const float WordsFromTop = 164;
    private const float RisesBy = 30;

    private static readonly Vector2 LitGround = new(1000, 460);

    private readonly MainHub hub;
    private readonly Curtain curtain;
    private readonly Node people;
    private readonly Node air = new() { Fill = Fill.Both, Lighting = Light.Plain };

    /// <param name="hub">Knows where the hero is.</param>
    /// <param name="guestOf">The hall whose court it is, when that is somewhere else.</param>
    public HoursScene(MainHub hub, string? guestOf = null)
    {
        this.hub = hub;
        var here = hub.Place is null ? hub.Life.Catalogues.Places.LandOf(guestOf ?? hub.Life.Progress.CurrentPlace ?? "") : hub.Life.Battle.Field.Land;
        var land = new LandView(hub, here) { Cut = LandCut.Whole };
        curtain = new Curtain(() => land.IsThere);
        people = new LitYard(hub) { Fill = Fill.Both };
        Size = ArenaGround.LandSize;
        Anchor = Anchor.Centre;
        Opacity = 0;
        Add(land, people, air);
    }

    /// <param name="face">The one that a child has until it is grown.</param>
    public Idler Show(Unit unit, float x, float scale = Larger, float y = Ground, string? face = null) =>
        people.Add(new Idler(hub, unit, face) { Position = new Vector2(x, y) - Idler.Feet, Scale = new(scale), LooksLeft = x > Middle });

    /// <summary>Whatever is no person, at the right as a rule. It looks left.</summary>
    public Picture Show(string thing, float x = Right)
    {
        var size = SizeOf(thing) * Larger;
        return people.Add(new Picture(thing) { Size = size, IsMirrored = true, Pivot = new(.5f, 1), Position = new(x - (size.X / 2), Ground + FootOfThings - size.Y) });
    }

    /// <summary>Puts something down between those who are there.</summary>
    public void PutDown(Node thing) => people.Add(thing).Position = new(Middle - (thing.Size.X / 2), Ground + FootOfThings - thing.Size.Y);

    /// <summary>Beside people of their usual size.</summary>
    public static Vector2 SizeOf(string thing) => thing.StartsWith(Yard, StringComparison.Ordinal) ? new(190, 150) : new(178, 196);

    /// <summary>What an hour has brought rises over everybody's head.</summary>
    public void Bring(string words)
    {
        air.Clear();
        var line = air.Add(new InkedName(words) { Anchor = Anchor.Top, Position = new(0, WordsFromTop), Opacity = 0 });
        line.FadeTo(1, .1f).MoveBy(0, -RisesBy, .7f).Then().FadeTo(0, .2f).Then(line.Remove);
    }

    protected override void OnFrame(float seconds)
    {
        if (curtain.Rises(seconds))
            FadeTo(1, .2f);

        var window = Parent!.Bounds.Size;
        var scale = Closer * Math.Max(window.X / Size.X, window.Y / Size.Y);
        var spare = ((Size * scale) - window) / 2;
        var down = window.Y / 2 - GroundAboveEdge - ((Ground - (Size.Y / 2)) * scale);
        Scale = new(scale);
        Position = new(0, Math.Clamp(down, -spare.Y, spare.Y));
        people.Lighting = hub.Daylight.Now.InPlaces.Weakened(OnPeople);
    }

    /// <summary>Where lamps burn there is some light on the ground between the people.</summary>
    private sealed class LitYard(MainHub hub) : Node
    {
        protected override void Draw(Painter painter)
        {
            var lamps = hub.Daylight.Now.Lamps;
            if (lamps > .01f)
                Lamplight.Spread(painter, new(Middle, Ground), LitGround, Palette.Hex(0xD08A40) * (.55f * lamps));
        }
    }
}
