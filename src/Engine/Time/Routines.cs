namespace Mistvale.Engine;

/// <summary>
/// Work that takes its time, written as an iterator: <c>yield return 0.5f</c> goes on half a second later.
/// It lives on the stage's time, so a test can let an hour pass.
/// </summary>
public sealed class Routines
{
    private readonly List<Routine> running = [];

    /// <summary>Runs up to the first wait at once. With an owner it ends when the owner is hidden.</summary>
    public Routine Start(IEnumerable<float> steps, Node? owner = null)
    {
        var routine = new Routine(steps, owner);
        routine.Begin();
        if (routine.IsRunning)
            running.Add(routine);
        return routine;
    }

    internal void Advance(float seconds)
    {
        // What is started meanwhile waits for the next frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            running[i].Advance(seconds);
        running.RemoveAll(routine => !routine.IsRunning);
    }
}
