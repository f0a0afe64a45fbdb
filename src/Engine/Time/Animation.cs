/*
 * Builds a timeline for one node and plays it. Calls such as MoveTo only note a movement and its
 * start time; the node changes when Animations calls Advance with the seconds gone by. Movements
 * then write their values, callbacks that are due run, and the chain ends once time reaches end.
 * Animations drops ended chains from its list, so what is added to one later does not play.
 */
namespace Mistvale.Engine;

/// <summary>
/// A chain of movements of one node. Those called in a row start together; <see cref="Then()"/> waits for all before it:
/// <c>text.ScaleTo(1, .09f).MoveBy(0, -46, .7f).Then().FadeTo(0, .25f).Then(text.Remove)</c>.
/// </summary>
public sealed class Animation
{
    private readonly Node node;
    private readonly List<Movement> movements = [];
    private readonly List<(float At, Action Action)> actions = [];
    /// <summary>
    /// Start time for what is added now. In the example above it is 0 for ScaleTo and MoveBy,
    /// Then() lifts it to .7, and FadeTo brings end to .95, when Remove is called.
    /// </summary>
    private float next;
    private float end;
    private float time;
    private int done;

    internal Animation(Node node) => this.node = node;

    public bool IsRunning { get; private set; } = true;

    internal Node Node => node;

    public Animation FadeTo(float opacity, float seconds, Ease ease = Ease.Linear) =>
        Add(Trait.Opacity, new(opacity, 0), seconds, ease);

    public Animation MoveTo(float x, float y, float seconds, Ease ease = Ease.CubicOut) =>
        Add(Trait.Position, new(x, y), seconds, ease);

    public Animation MoveBy(float x, float y, float seconds, Ease ease = Ease.CubicOut) =>
        Add(Trait.Position, new(x, y), seconds, ease, relative: true);

    public Animation ScaleTo(float scale, float seconds, Ease ease = Ease.CubicOut) =>
        Add(Trait.Scale, new(scale), seconds, ease);

    public Animation RotateTo(float radians, float seconds, Ease ease = Ease.CubicOut) =>
        Add(Trait.Rotation, new(radians, 0), seconds, ease);

    /// <summary>What follows starts so much later.</summary>
    public Animation Wait(float seconds)
    {
        // Counts from the last start, not the last end: after a first movement of .7 seconds,
        // Wait(.2) lets the next start at .2 unless Then() comes between.
        next += seconds;
        end = Math.Max(end, next);
        return this;
    }

    /// <summary>What follows starts when all before it is done.</summary>
    public Animation Then()
    {
        next = end;
        return this;
    }

    /// <summary>Calls back when all before it is done.</summary>
    public Animation Then(Action action)
    {
        Then();
        // While no wait is negative, next never falls, so actions lie in order of time and the
        // index done is enough.
        actions.Add((next, action));
        return this;
    }

    /// <summary>Leaves everything as it stands; call-backs to come are dropped.</summary>
    public void Stop() => IsRunning = false;

    /// <summary>Jumps to its end and calls back.</summary>
    public void Finish() => Advance(end - time + 1);

    internal void Advance(float seconds)
    {
        if (!IsRunning)
            return;

        time += seconds;
        foreach (var movement in movements)
            movement.Advance(node, time);
        // Callbacks come after the movements, so they find the node's new values and may add to
        // the chain. One may also call Stop, hence the check before each; done rises before the
        // call, so a callback that calls Finish does not run twice.
        while (IsRunning && done < actions.Count && actions[done].At <= time)
            actions[done++].Action();
        if (time >= end)
            IsRunning = false;
    }

    /// <summary>
    /// Movements still waiting go too, but end and the callbacks keep their times.
    /// </summary>
    internal void Drop(Trait trait) => movements.RemoveAll(movement => movement.Trait == trait);

    internal bool Moves(Trait trait) => movements.Exists(movement => movement.Trait == trait);

    private Animation Add(Trait trait, Vector2 to, float seconds, Ease ease, bool relative = false)
    {
        // Other chains lose this trait now, even if the new movement starts later.
        node.Stage.Animations.GiveWay(this, trait);
        movements.Add(new(trait, to, relative, next, seconds, ease));
        end = Math.Max(end, next + seconds);
        return this;
    }

    internal enum Trait
    {
        Opacity,
        Position,
        Scale,
        Rotation,
    }

    private sealed class Movement(Trait trait, Vector2 to, bool relative, float start, float seconds, Ease ease)
    {
        private Vector2 from;
        private Vector2 target;
        private State state;

        public Trait Trait => trait;

        public void Advance(Node node, float time)
        {
            if (state == State.Done || time < start)
                return;
            if (state == State.Waiting)
            {
                // Read at the start, not when the chain is built, so a MoveBy after Then() adds to
                // where the movement before it ended.
                from = Read(node);
                target = relative ? from + to : to;
                state = State.Moving;
            }

            // No duration means done at once, without dividing by zero. Otherwise start .7,
            // seconds .25 and time .8 give .4.
            var share = seconds <= 0 ? 1 : Math.Min(1, (time - start) / seconds);
            // The last step writes the target itself, free of rounding.
            Write(node, share == 1 ? target : Vector2.Lerp(from, target, ease.At(share)));
            if (share == 1)
                state = State.Done;
        }

        private Vector2 Read(Node node) => trait switch
        {
            Trait.Opacity => new(node.Opacity, 0),
            Trait.Position => node.Position,
            Trait.Scale => node.Scale,
            _ => new(node.Rotation, 0),
        };

        private void Write(Node node, Vector2 value)
        {
            switch (trait)
            {
                case Trait.Opacity:
                    node.Opacity = value.X;
                    break;
                case Trait.Position:
                    node.Position = value;
                    break;
                case Trait.Scale:
                    node.Scale = value;
                    break;
                default:
                    node.Rotation = value.X;
                    break;
            }
        }

        private enum State
        {
            Waiting,
            Moving,
            Done,
        }
    }
}
