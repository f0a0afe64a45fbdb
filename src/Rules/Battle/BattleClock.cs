namespace Mistvale.Battle;

/// <summary>
/// Counts the fixed steps of one battle and remembers what waits for a later one. Nothing in a battle
/// waits for anything else, so a battle in a test is the same battle as on the screen.
/// </summary>
public sealed class BattleClock
{
    public const float StepSeconds = 0.02f;

    /// <summary>Between one turn and the next: everybody sees what the last blow did.</summary>
    public const float TurnSeconds = 0.5f;

    /// <summary>For so long everybody looks at whoever has fallen, before the next one moves.</summary>
    public const float FallSeconds = 0.9f;

    public const float EntrySeconds = 0.5f;

    /// <summary>From area to area, or hurled there.</summary>
    public const float JumpSeconds = 0.6f;

    /// <summary>After the last strike, before the way home.</summary>
    public const float PauseSeconds = 0.2f;

    public const float ReturnSeconds = 0.5f;

    private readonly PriorityQueue<Action, (int Step, int Order)> waiting = new();
    private int order;

    public int Steps { get; private set; }

    /// <summary>Runs the action when so much time of the battle has passed.</summary>
    public void After(float seconds, Action action) =>
        waiting.Enqueue(action, (Steps + (int)MathF.Round(seconds / StepSeconds), order++));

    public void Step()
    {
        Steps++;
        while (waiting.TryPeek(out _, out var due) && due.Step <= Steps)
            waiting.Dequeue()();
    }

    /// <summary>Nothing that was waited for happens any more.</summary>
    public void Clear() => waiting.Clear();
}
