namespace Mistvale.Engine;

/// <summary>The mouse, in canvas units: what lies under it, what it presses and drags.</summary>
public sealed class Pointer
{
    /// <summary>A press that lasts so long is a long press.</summary>
    public const float HoldSeconds = 1;

    /// <summary>Two presses within this time are one gesture.</summary>
    public const float DoubleClickSeconds = .35f;

    /// <summary>The same for a button that one may want to press again and again: four times a second is no double click.</summary>
    public const float SecondsApart = .22f;

    // A hand never holds quite still: a shorter way is still a click.
    private const float DragDistance = 6;

    private readonly Stage stage;
    private Node? under;
    private Node? pressed;
    private Node? dragged;
    private Vector2 pressedAt;
    private bool reportedHold;
    private double lastPress = double.NegativeInfinity;
    private Node? heardBy;

    internal Pointer(Stage stage) => this.stage = stage;

    public Vector2 Place { get; private set; } = new(-1);

    /// <summary>How many presses came in quick succession: 2 is a double click.</summary>
    public int Clicks { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>It has pressed something that didn't refuse, and not been moved since.</summary>
    public bool RestsAfterPress { get; private set; }

    /// <summary>The same of something that did refuse.</summary>
    internal bool RestsAfterRefusal { get; private set; }

    /// <summary>How long ago the press began that is just being let go.</summary>
    internal float HeldFor { get; private set; }

    /// <summary>The foremost node under the pointer that hears it.</summary>
    public Node? Under => under;

    /// <summary>
    /// Whether a press is for what lies there. The second half of a double click is not, where the first has closed what lay above;
    /// but page after page may be closed in quick succession.
    /// </summary>
    internal bool IsMeant => under is { HasBeenSeen: true } && (heardBy == stage.Listening || !IsSecond(stage.Panels.Top is null ? DoubleClickSeconds : SecondsApart));

    public void MoveTo(Vector2 place)
    {
        var moved = place - Place;
        Place = place;
        if (Vector2.Distance(place, pressedAt) >= DragDistance)
            RestsAfterPress = RestsAfterRefusal = false;
        if (dragged is null && pressed is not null && Vector2.Distance(place, pressedAt) > DragDistance)
            BeginDrag();
        else
            dragged?.OnDrag(dragged.FromStage(place), moved);
        LookUnder();
    }

    public void Press(PointerButton button = PointerButton.Left)
    {
        stage.LayOut();
        LookUnder();
        if (button == PointerButton.Right)
        {
            under?.OnHold();
            return;
        }

        pressed = IsMeant ? under : null;
        heardBy = stage.Listening;
        Clicks = IsSecond(DoubleClickSeconds) ? Clicks + 1 : 1;
        lastPress = stage.Time;
        pressedAt = Place;
        IsDown = true;
        RestsAfterRefusal = under is Pressable { IsEnabled: false };
        RestsAfterPress = !RestsAfterRefusal;
        HeldFor = 0;
        reportedHold = false;
        stage.Keyboard.Focus = pressed is { CanFocus: true } ? pressed : null;
        stage.Keyboard.ShowsFocus = stage.Keyboard.IsInUse = false;
        pressed?.SetPressed(true);
        pressed?.OnPress(pressed.FromStage(Place));
        if (under is null && stage.Panels.Top is { HasBeenSeen: true } panel)
            panel.PressedBeside?.Invoke();
    }

    public void Release(PointerButton button = PointerButton.Left)
    {
        if (button == PointerButton.Right)
            return;
        IsDown = false;
        var clicked = dragged is null && pressed == under ? pressed : null;
        LetGo();
        clicked?.OnClick();
        HeldFor = 0;
    }

    /// <summary>One notch away from the hand is 1.</summary>
    public void TurnWheel(float notches)
    {
        for (var node = under; node is not null; node = node.Parent)
        {
            if (node.OnWheel(notches))
                return;
        }
    }

    /// <summary>The pointer is beside the window.</summary>
    public void Leave()
    {
        LetGo();
        Place = new(-1);
        LookUnder();
    }

    internal void Advance(float seconds)
    {
        LookUnder();
        if (pressed is null || dragged is not null || reportedHold)
            return;
        HeldFor += seconds;
        if (HeldFor < HoldSeconds || pressed != under)
            return;
        reportedHold = true;
        pressed.OnHold();
    }

    /// <summary>Ends a press or drag without a click.</summary>
    internal void LetGo()
    {
        var (wasPressed, wasDragged) = (pressed, dragged);
        pressed = dragged = null;
        wasPressed?.SetPressed(false);
        wasDragged?.OnDragEnd();
    }

    internal void Forget(Node node)
    {
        if (pressed == node || dragged == node)
            LetGo();
        if (under != node)
            return;
        node.SetHovered(false);
        under = null;
    }

    /// <summary>The foremost node there that fits, within what listens at present.</summary>
    internal Node? Find(Vector2 place, Func<Node, bool> fits) => stage.Listening.FindAt(stage.Listening.Parent!.FromStage(place), fits);

    private bool IsSecond(float within) => stage.Time - lastPress < within && Vector2.Distance(Place, pressedAt) < DragDistance;

    private void BeginDrag()
    {
        for (var node = pressed; node is not null; node = node.Parent)
        {
            if (!node.OnDragStart(node.FromStage(pressedAt)))
                continue;
            dragged = node;
            if (node != pressed)
                pressed!.SetPressed(false);
            node.OnDrag(node.FromStage(Place), Place - pressedAt);
            return;
        }
    }

    private void LookUnder()
    {
        var now = Find(Place, static node => node.TakesPointer);
        if (now == under)
            return;
        var before = under;
        under = now;
        for (var node = before; node is not null; node = node.Parent)
        {
            if (now is null || !now.IsWithin(node))
                node.SetHovered(false);
        }

        for (var node = now; node is not null; node = node.Parent)
            node.SetHovered(true);
    }
}
