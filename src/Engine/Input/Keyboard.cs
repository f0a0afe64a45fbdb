/*
 * Brings keys and typed letters to the nodes of a stage. A key climbs from First through the
 * parents until a node takes it or the listening node has been asked; a Tab or arrow that nobody
 * took then moves the focus among the stops below the listening node. Letters go to the focus
 * alone. The pointer sets the same focus when it presses, and hides its drawing again.
 */
namespace Mistvale.Engine;

/// <summary>Keys, typed letters, and the node that they go to.</summary>
public sealed class Keyboard
{
    private readonly Stage stage;
    private Node? focus;

    internal Keyboard(Stage stage) => this.stage = stage;

    /// <summary>The node that hears keys first.</summary>
    public Node? Focus
    {
        get => focus;
        set
        {
            if (focus == value)
                return;
            var before = focus;
            // Changed before either node is told, so that both already see the new focus.
            focus = value;
            before?.OnTouchChanged();
            value?.OnTouchChanged();
        }
    }

    /// <summary>Where a key begins its way up.</summary>
    internal Node First => focus ?? stage.Panels.Top ?? stage.Scene ?? stage.Listening;

    /// <summary>Whether the focus is drawn: only once somebody uses the keys.</summary>
    public bool ShowsFocus { get; internal set; }

    /// <summary>The last press was a key, and no click.</summary>
    internal bool IsInUse { get; set; }

    public void Press(Keys key, bool shift = false, bool control = false) => Press(new(key, shift, control));

    public void Press(KeyPress press)
    {
        // The arrows compare where nodes lie, so their places must be up to date.
        stage.LayOut();
        IsInUse = true;
        var listening = stage.Listening;
        // The listening node is the last to be asked; nothing above it hears the key.
        for (var node = First; node is not null; node = node == listening ? null : node.Parent)
        {
            // A node that hasn't been seen is passed over, but its parents are still asked.
            if (node.HasBeenSeen && node.OnKey(press))
                return;
        }

        switch (press.Key)
        {
            case Keys.Tab:
                MoveOn(press.Shift ? -1 : 1);
                break;
            case Keys.Left:
                MoveTowards(new(-1, 0));
                break;
            case Keys.Right:
                MoveTowards(new(1, 0));
                break;
            case Keys.Up:
                MoveTowards(new(0, -1));
                break;
            case Keys.Down:
                MoveTowards(new(0, 1));
                break;
        }
    }

    /// <summary>Takes letters as the system's keyboard layout makes them.</summary>
    public void Type(string text)
    {
        foreach (var letter in text)
        {
            // Each char is handed on alone, so halves of a surrogate pair are dropped.
            if (!char.IsControl(letter) && !char.IsSurrogate(letter))
                focus?.OnLetter(letter);
        }
    }

    internal void Forget(Node node)
    {
        if (focus == node)
            Focus = null;
    }

    private void MoveOn(int by)
    {
        var stops = Stops();
        if (stops.Count == 0)
            return;
        // Without a focus, Tab starts at -1 and reaches the first stop, Shift+Tab starts at 0 and
        // wraps to the last. Adding the count below keeps the remainder from being negative.
        var at = focus is null ? (by > 0 ? -1 : 0) : stops.IndexOf(focus);
        GoTo(stops[(at + by + stops.Count) % stops.Count]);
    }

    private void MoveTowards(Vector2 direction)
    {
        if (focus is null)
        {
            MoveOn(1);
            return;
        }

        var from = focus.ToStage(focus.Bounds.Centre);
        Node? nearest = null;
        var least = float.MaxValue;
        foreach (var stop in Stops())
        {
            var way = stop.ToStage(stop.Bounds.Centre) - from;
            var ahead = Vector2.Dot(way, direction);
            // What lies aside counts as farther, so that Down stays in its column.
            var cost = ahead + 3 * (way - direction * ahead).Length();
            // A stop 30 ahead and 10 aside costs 30 + 3 * 10 = 60 and loses to one 50 straight
            // ahead. Whatever lies level or behind is left out, and of equals the earlier stays.
            if (stop == focus || ahead < 1 || cost >= least)
                continue;
            (nearest, least) = (stop, cost);
        }

        if (nearest is not null)
            GoTo(nearest);
    }

    private void GoTo(Node node)
    {
        // Set first, as the change of focus tells the nodes at once.
        ShowsFocus = true;
        Focus = node;
        for (var above = node.Parent; above is not null; above = above.Parent)
            above.OnReveal(node);
    }

    /// <summary>
    /// In the order of the walk, which is thereby the order of Tab.
    /// </summary>
    private List<Node> Stops() => [.. stage.Listening.Walk().Where(node => node is { CanFocus: true, IsShown: true })];
}
