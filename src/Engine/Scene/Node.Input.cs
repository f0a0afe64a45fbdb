namespace Mistvale.Engine;

// What a node hears of pointer and keys. All points are in the node's own units.
public partial class Node
{
    private double seenFrom;

    /// <summary>Whether the pointer stops here. Nodes that only show something let it through.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Whether Tab and arrows stop here.</summary>
    public bool CanFocus { get; set; }

    /// <summary>Shown to whoever points here for a moment.</summary>
    public HoverTip? Tip { get; set; }

    /// <summary>Tips about whatever it holds open beside it, and leave the rest of it to be seen.</summary>
    public virtual bool KeepsTipsOut => false;

    public bool HasFocus => stage?.Keyboard.Focus == this;

    /// <summary>The pointer is over it or over something that it holds.</summary>
    public bool IsHovered { get; private set; }

    public bool IsPressed { get; private set; }

    /// <summary>There was time to look at it. Whatever was pressed before was meant for something else, and reaches nothing.</summary>
    public bool HasBeenSeen => stage is null || (stage.Watched >= seenFrom && Parent?.HasBeenSeen != false);

    /// <summary>What it says to a player: the text of a label, the words on a button.</summary>
    public virtual string Says => "";

    /// <summary>The tip at this moment; override it where it depends on more than a text.</summary>
    protected internal virtual HoverTip? TipNow => Tip;

    /// <summary>It stands there now in place of something else. A second click on that one, counted from press to press, is not for it.</summary>
    public void ComeUp(float secondsToSee = Pointer.DoubleClickSeconds) => seenFrom = Math.Max(seenFrom, Stage.Watched + secondsToSee - Stage.Pointer.HeldFor);

    /// <summary>Whether a pointer there is meant for it. Override it where something belongs to it that lies beside its bounds.</summary>
    protected virtual bool IsAt(Vector2 point) => Bounds.Contains(point);

    /// <summary>Pointer over it, pressed, focused: something changed about these.</summary>
    protected internal virtual void OnTouchChanged()
    {
    }

    protected internal virtual void OnPress(Vector2 at)
    {
    }

    /// <summary>Pressed and let go over the same node.</summary>
    protected internal virtual void OnClick()
    {
    }

    /// <summary>A press held for a second, or a right click.</summary>
    protected internal virtual void OnHold()
    {
    }

    /// <summary>Asked from the pressed node upwards; the first that answers true is dragged.</summary>
    protected internal virtual bool OnDragStart(Vector2 at) => false;

    protected internal virtual void OnDrag(Vector2 at, Vector2 moved)
    {
    }

    protected internal virtual void OnDragEnd()
    {
    }

    /// <summary>Answers whether it used the wheel; if not, its parent is asked.</summary>
    protected internal virtual bool OnWheel(float notches) => false;

    /// <summary>Answers whether it used the key; if not, its parent is asked.</summary>
    protected internal virtual bool OnKey(KeyPress key) => false;

    protected internal virtual void OnLetter(char letter)
    {
    }

    /// <summary>The keys went to a node below this one: bring it into view.</summary>
    protected internal virtual void OnReveal(Node node)
    {
    }

    internal void SetHovered(bool hovered)
    {
        if (IsHovered == hovered)
            return;
        IsHovered = hovered;
        OnTouchChanged();
    }

    internal void SetPressed(bool pressed)
    {
        if (IsPressed == pressed)
            return;
        IsPressed = pressed;
        OnTouchChanged();
    }

    /// <summary>The foremost node that fits at a point, which is given in the parent's units.</summary>
    internal Node? FindAt(Vector2 place, Func<Node, bool> fits)
    {
        if (!IsShown || !Matrix3x2.Invert(ToParent(), out var back))
            return null;
        var point = Vector2.Transform(place, back);
        var isThere = IsAt(point);
        if (Clips && !ClipBox.Contains(point))
            return null;
        for (var i = children.Length - 1; i >= 0; i--)
        {
            if (children[i].FindAt(point, fits) is { } found)
                return found;
        }

        return isThere && fits(this) ? this : null;
    }
}
