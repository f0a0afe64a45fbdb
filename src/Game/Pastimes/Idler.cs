using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>Somebody at whatever fills the hours: hands in the sleeves, until there is something to do.</summary>
public sealed class Idler : Node
{
    /// <summary>On what it stands, from its upper left corner.</summary>
    public static readonly Vector2 Feet = new(50, FigureView.BodyHeight);

    private const float Back = 30;
    private const float BookHeight = 100;
    private const float ShoulderHeight = 122;
    private const float HopHeight = 5;
    private const float HopsPerSecond = 5;

    private readonly FigureBody body;
    private readonly float tall;
    private readonly Picture book = new("icons/item.book") { Size = new(34), Visible = false };
    private readonly Picture load = new("icons/resource.grain") { Size = new(60), Order = -1, Visible = false };

    public Idler(MainHub hub, Unit unit, string? face = null)
    {
        Size = new(2 * Feet.X, Feet.Y + 10);
        Pivot = Feet / Size;
        body = Add(new FigureBody(unit, hub.Game.Settings.MotionOn, face) { Cloth = FactionColours.RobeOf(hub.Life, unit), IsAtEase = true });
        tall = Build.Of(unit).Tall;
        book.Position = new(40, Feet.Y - (BookHeight * tall));
        Add(book, load);
    }

    public bool LooksLeft
    {
        get => body.LooksLeft;
        set => body.LooksLeft = value;
    }

    /// <summary>A sack on the back.</summary>
    public bool Carries
    {
        set => load.Visible = value;
    }

    /// <summary>Stands on something, where there is no ground for a shadow.</summary>
    public Idler LeaveGround()
    {
        body.LiesDown = true;
        return this;
    }

    /// <summary>Behind the thing that is at the same spot, or in it.</summary>
    public Idler StandBehind()
    {
        Order = -1;
        return this;
    }

    /// <summary>Sits down on a cushion, and stays there.</summary>
    public Idler Sit()
    {
        body.IsSeated = true;
        return this;
    }

    /// <summary>Leans forward, as one does for the part that matters.</summary>
    public void Lean()
    {
        var forward = LooksLeft ? -1 : 1;
        RotateTo(.07f * forward, .25f).Then().RotateTo(.03f * forward, .2f).Then().RotateTo(.07f * forward, .2f).Then().RotateTo(0, .3f);
    }

    /// <summary>It is cold, and stays so for some time.</summary>
    public void Shiver() => Run(Tremble());

    /// <summary>Takes a weapon in hand, draws back, and strikes.</summary>
    /// <param name="way">Which weapon.</param>
    /// <param name="struck">Whatever takes the blow, and rocks.</param>
    public void Strike(FightingStyle way, Node? struck = null)
    {
        body.IsAtEase = book.Visible = false;
        body.Style = way;
        body.Prepare(Stage.Services.Pictures, way);
        Run(Blow(struck));
    }

    /// <summary>Puts the weapon away, and opens the book where it was left.</summary>
    public void Read() => body.IsAtEase = book.Visible = true;

    /// <summary>Crosses the yard, and looks where he goes.</summary>
    public void WalkTo(float x, float seconds)
    {
        x -= Feet.X;
        LooksLeft = x < Position.X;
        load.Position = new(Feet.X - (load.Size.X / 2) + (LooksLeft ? Back : -Back), Feet.Y - (ShoulderHeight * tall));
        MoveTo(x, Position.Y, seconds, Ease.Linear);
        Run(Hop(seconds));
    }

    private IEnumerable<float> Hop(float seconds)
    {
        for (var end = Stage.Time + seconds; Stage.Time < end;)
        {
            body.Lift = HopHeight * MathF.Abs(MathF.Sin((float)Stage.Time * HopsPerSecond * MathF.PI));
            yield return .02f;
        }

        body.Lift = 0;
    }

    private IEnumerable<float> Tremble()
    {
        for (var shake = 0; shake < 14; shake++)
        {
            body.Push = new(shake % 2 == 0 ? 1.5f : -1.5f, 0);
            yield return .05f;
        }

        body.Push = Vector2.Zero;
    }

    private IEnumerable<float> Blow(Node? struck)
    {
        var forward = LooksLeft ? -1 : 1;
        body.Push = new(-8 * forward, 0);
        yield return .18f;
        body.Push = new(12 * forward, 0);
        body.IsStriking = true;
        struck?.RotateTo(.15f * forward, .08f).Then().RotateTo(0, .5f);
        yield return .4f;
        body.Push = Vector2.Zero;
        body.IsStriking = false;
    }
}
