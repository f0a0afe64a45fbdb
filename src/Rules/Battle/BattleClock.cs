namespace Mistvale.Battle;

/// <summary>Counts the fixed steps of one battle and remembers what waits for a later one.</summary>
public sealed class BattleClock
{
    public const float StepSeconds = 0.02f;
    public const float EntrySeconds = 0.5f;
    public const float JumpSeconds = 0.6f;
    public const float ReturnSeconds = 0.5f;

    public int Steps { get; private set; }

    /// <summary>Runs the action when so much time of the battle has passed.</summary>
    public void After(float seconds, Action action) => throw new NotImplementedException();

    public void Step() => throw new NotImplementedException();
}
