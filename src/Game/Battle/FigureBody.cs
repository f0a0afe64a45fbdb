using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Screens;

/// <summary>The drawn body of somebody, who breathes. Its feet stand at the foot of the node that holds it.</summary>
public sealed class FigureBody : Node
{
    private const float Wide = 178;
    private const float High = 196;
    private const float FeetFromTop = 652 / 704f;
    private const float Breath = .012f;
    private const float BreathSeconds = 2.4f;

    private readonly Figure figure;
    private readonly bool breathes;
    private readonly float phase;
    private readonly Vector2 home;

    public FigureBody(Unit unit, bool breathes, string? face = null)
    {
        figure = new Figure(unit, face: face);
        this.breathes = breathes;

        // Nobody breathes in step with his neighbour, least of all in a crowd, whose ids differ in the last figure.
        phase = (unit.Id.Length + unit.Id[^1]) * 1.7f;
        Size = new Vector2(Wide, High) * unit.FigureScale;
        Anchor = Anchor.Bottom;
        Pivot = new(.5f, FeetFromTop);
        Position = home = new(0, (1 - FeetFromTop) * Size.Y - 10);
    }

    /// <summary>What it fights with.</summary>
    public FightingStyle Style
    {
        set => figure.Style = value;
    }

    public bool IsAtEase
    {
        set => figure.IsAtEase = value;
    }

    public bool IsSeated
    {
        set => figure.IsSeated = value;
    }

    /// <summary>Off his feet: the weapon is gone, and the shadow that he stood on.</summary>
    public bool LiesDown
    {
        set => (figure.IsAtEase, figure.HasShadow) = (value, !value);
    }

    /// <summary>The moment of the blow.</summary>
    public bool IsStriking
    {
        set => figure.IsStriking = value;
    }

    public bool LooksLeft { get; set; }

    /// <summary>How high the feet are above the ground.</summary>
    public float Lift { get; set; }

    /// <summary>Leans it out of its place for a moment; the ring on the ground stays.</summary>
    public Vector2 Push
    {
        set => Position = home + value;
    }

    public Color Cloth { get; set; } = Palette.NeutralSide;

    /// <summary>Sends for the pictures of a style that it may soon fight in.</summary>
    public void Prepare(PictureStore pictures, FightingStyle way) => figure.Prepare(pictures, way);

    /// <summary>One sees him there, and not the air around him.</summary>
    public bool IsDrawnAt(Vector2 point) => figure.IsDrawnAt(point, Stage.Services.Pictures, Bounds, LooksLeft, Lift);

    protected override void OnFrame(float seconds)
    {
        if (breathes)
            Scale = new(1, 1 + (Breath * MathF.Sin(((float)Stage.Time + phase) * MathF.Tau / BreathSeconds)));
    }

    protected override void Draw(Painter painter) => figure.Draw(painter, Bounds, Cloth, LooksLeft, Lift);
}
