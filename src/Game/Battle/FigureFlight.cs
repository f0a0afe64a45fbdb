using Mistvale.Battle;

namespace Mistvale.Screens;

/// <summary>The ways through the air: the drop onto the field, and the leap to other ground, which keeps the time of the fight.</summary>
internal sealed class FigureFlight(BattleClock clock, BattleUnit unit)
{
    private const float LeapHeight = 90;
    private const float DropHeight = 260;
    private const float StepsOfALeap = BattleClock.JumpSeconds / BattleClock.StepSeconds;

    private Vector2 leapFrom;
    private int leapStart = -1;
    private float drop = 1;

    /// <summary>How far above its place on the field the figure is.</summary>
    public float Lift { get; private set; }

    public bool IsInTheAir => leapStart >= 0 || drop < 1;

    public void Drop() => drop = 0;

    public void Leap(Vector2 from) => (leapFrom, leapStart) = (from, clock.Steps);

    /// <summary>A question may hold the fight, and nobody hangs in the air meanwhile.</summary>
    public void Sink(float seconds) => drop = Math.Min(1, drop + (seconds / BattleClock.EntrySeconds));

    /// <summary>Answers the place on the field that the figure is at, or above.</summary>
    public Vector2 Place()
    {
        var (at, leap) = (unit.Position, leapStart < 0 ? 1 : (clock.Steps - leapStart) / StepsOfALeap);
        Lift = 0;
        if (leap < 1)
        {
            at = Vector2.Lerp(leapFrom, unit.HomePosition, leap);
            Lift = LeapHeight * 4 * leap * (1 - leap);
        }
        else
        {
            leapStart = -1;
        }

        if (drop < 1)
            Lift = DropHeight * (1 - drop) * (1 - drop);

        return at;
    }
}
