namespace Mistvale.Engine;

/// <summary>A running piece of work that yields the seconds until it wants to go on; 0 is the next frame.</summary>
public sealed class Routine
{
    private readonly IEnumerator<float> steps;
    private readonly Node? owner;
    private float wait;

    internal Routine(IEnumerable<float> steps, Node? owner)
    {
        this.steps = steps.GetEnumerator();
        this.owner = owner;
    }

    public bool IsRunning { get; private set; } = true;

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        steps.Dispose();
    }

    internal void Begin() => Continue();

    internal void Advance(float seconds)
    {
        if (owner is { IsShown: false })
            Stop();
        if (!IsRunning)
            return;
        wait -= seconds;
        if (wait <= 0)
            Continue();
    }

    private void Continue()
    {
        // A long frame may cover several short waits; a wait of 0 always ends the frame.
        while (IsRunning && wait <= 0)
        {
            if (!steps.MoveNext())
            {
                Stop();
                return;
            }

            if (!IsRunning || steps.Current <= 0)
            {
                wait = 0;
                return;
            }

            wait += steps.Current;
        }
    }
}
