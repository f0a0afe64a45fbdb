namespace Mistvale.Engine;

/// <summary>
/// Plays a stage as a player would, without a window: looks for what is shown, presses it with a real pointer, lets time pass.
/// </summary>
public sealed class StageDriver
{
    private readonly WindowlessPainter rehearsal;

    public StageDriver(Stage? stage = null)
    {
        Stage = stage ?? new();
        rehearsal = new(Stage.Services.Pictures);
        Wait(0);
    }

    /// <summary>Begins with this as the scene, or with this panel open.</summary>
    public StageDriver(Node shown) : this()
    {
        if (shown is Panel panel)
            Stage.Panels.Show(panel);
        else
            Stage.Scene = shown;
        Wait(.5f);
    }

    public Stage Stage { get; }

    /// <summary>How long a frame lasts: that of a common screen, or more where only what comes of it counts.</summary>
    public float FrameSeconds { get; set; } = 1 / 60f;

    /// <summary>Called after each frame, to draw it where there is a window.</summary>
    public Action? Shown { get; set; }

    /// <summary>All texts that a player can read now, from back to front.</summary>
    public IReadOnlyList<string> Texts =>
        [.. Stage.Walk().Where(node => node is Label { IsShown: true } && node.Says != "").Select(node => node.Says)];

    /// <summary>Whether this can be read somewhere, be it a part of a longer text.</summary>
    public bool Shows(string text) => Texts.Any(shown => shown.Contains(text, StringComparison.Ordinal));

    /// <summary>Lets the stage live on for so long, in frames as a window would draw them.</summary>
    public void Wait(float seconds)
    {
        while (seconds > FrameSeconds)
        {
            Advance(FrameSeconds);
            seconds -= FrameSeconds;
        }

        Advance(seconds);
        rehearsal.Of(Stage);
    }

    /// <summary>Clicks what says this: a button, a row with this name in it, or a thing of this name.</summary>
    public void Press(string says) => Press(Find(says));

    public void Press(Node node) => Click(node, PointerButton.Left);

    /// <summary>Clicks it with the right button, which does what a long press does.</summary>
    public void Hold(string says) => Click(Find(says), PointerButton.Right);

    /// <summary>Rests the pointer on it until its tip is up.</summary>
    public void PointAt(string says) => PointAt(Find(says));

    public void PointAt(Node node)
    {
        MoveOver(node);
        Wait(1);
    }

    public void Drag(Node node, float x, float y)
    {
        MoveOver(node);
        Stage.Pointer.Press();
        Stage.Pointer.MoveTo(Stage.Pointer.Place + new Vector2(x, y));
        Wait(FrameSeconds);
        Stage.Pointer.Release();
        Wait(FrameSeconds);
    }

    public void PressKey(Keys key, bool shift = false, bool control = false)
    {
        // What has just come up hears nothing yet.
        while (!Stage.Keyboard.First.HasBeenSeen)
            Wait(FrameSeconds);

        Stage.Keyboard.Press(key, shift, control);
        Wait(FrameSeconds);
    }

    public void Type(string text)
    {
        Stage.Keyboard.Type(text);
        Wait(FrameSeconds);
    }

    /// <summary>The one node of this kind that is shown.</summary>
    public T The<T>() where T : Node => Stage.Walk().OfType<T>().Single(node => node.IsShown);

    public IReadOnlyList<T> All<T>() where T : Node => [.. Stage.Walk().OfType<T>().Where(node => node.IsShown)];

    /// <summary>Whether there is something to press that says this.</summary>
    public bool Has(string says) => Look(says) is not null;

    /// <summary>The pressable thing that says this, by itself or by a text in it.</summary>
    public Node Find(string says) => Look(says) ?? throw new InvalidOperationException(
        $"Nothing to press says '{says}'. There is: {string.Join(", ", Able().Select(node => node.Says == "" ? node.ToString() : $"'{node.Says}'"))}.");

    private Node? Look(string says)
    {
        var able = Able();
        return able.LastOrDefault(node => node.Says == says || node.Name == says)
            ?? able.LastOrDefault(node => node.Walk().Any(part => part.IsShown && part.Says == says));
    }

    /// <summary>All that can be pressed now, from back to front.</summary>
    public List<Node> Able() => [.. Stage.Listening.Walk().Where(node => node is { IsShown: true, TakesPointer: true } and not Panel)];

    private void Advance(float seconds)
    {
        Stage.Advance(seconds);
        Shown?.Invoke();
    }

    private void Click(Node node, PointerButton button)
    {
        do
        {
            // What has just come up may still glide to its place.
            MoveOver(node);
            if (Stage.Pointer.Under is not { } under || !under.IsWithin(node))
                throw new InvalidOperationException($"{node} cannot be reached: {Stage.Pointer.Under?.ToString() ?? "nothing"} lies there.");
        }
        while (!Stage.Pointer.IsMeant);

        Stage.Pointer.Press(button);
        Wait(FrameSeconds);
        Stage.Pointer.Release(button);
        Wait(FrameSeconds);
    }

    /// <summary>Scrolls to it where it must, and moves the pointer there.</summary>
    public void MoveOver(Node node)
    {
        Stage.LayOut();
        for (var above = node.Parent; above is not null; above = above.Parent)
            above.OnReveal(node);
        Wait(FrameSeconds);
        Stage.Pointer.MoveTo(node.ToStage(node.Bounds.Centre));
    }
}
