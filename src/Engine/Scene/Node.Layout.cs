namespace Mistvale.Engine;

// Where a node lies. What is asked for is laid out before the next picture; Area tells what came of it.
public partial class Node
{
    private Vector2 size;
    private Vector2 position;
    private Anchor anchor;
    private Fill fill;
    private Insets margin;
    private Vector2 place;
    private Vector2 laidSize;
    private bool needsLayout = true;

    /// <summary>The size asked for. A side left at 0 is as long as the content needs.</summary>
    public Vector2 Size
    {
        get => size;
        set => Change(ref size, value);
    }

    public float Width
    {
        get => size.X;
        set => Size = new(value, size.Y);
    }

    public float Height
    {
        get => size.Y;
        set => Size = new(size.X, value);
    }

    /// <summary>The point of the parent on which the same point of this node is laid.</summary>
    public Anchor Anchor
    {
        get => anchor;
        set => Change(ref anchor, value);
    }

    /// <summary>Moves the node from where it would lie. Cheap to change at every frame.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            if (Parent is { FitsContent: true })
                Parent.LayOutAgain();
        }
    }

    /// <summary>Takes the parent's whole room, or in a row or column an equal share of what the others leave.</summary>
    public Fill Fill
    {
        get => fill;
        set => Change(ref fill, value);
    }

    /// <summary>Room kept free around the node.</summary>
    public Insets Margin
    {
        get => margin;
        set => Change(ref margin, value);
    }

    /// <summary>Where it lies, in its parent's units.</summary>
    public Box Area => new(place + position, laidSize);

    /// <summary>The same from its own top left corner: what there is to draw on.</summary>
    public Box Bounds => new(Vector2.Zero, laidSize);

    internal bool NeedsLayout => needsLayout;

    private bool FitsContent => (size.X == 0 && !fill.HasFlag(Fill.Width)) || (size.Y == 0 && !fill.HasFlag(Fill.Height));

    /// <summary>Tells that its size or its children's places may have changed.</summary>
    protected internal void LayOutAgain()
    {
        for (var node = this; node is { needsLayout: false }; node = node.Parent)
            node.needsLayout = true;
    }

    /// <summary>The size that the content needs where at most <paramref name="room"/> is free.</summary>
    protected virtual Vector2 MeasureContent(Vector2 room)
    {
        var needed = Vector2.Zero;
        foreach (var child in children)
        {
            if (child.Visible)
                needed = Vector2.Max(needed, child.MeasureTight(room) + Vector2.Abs(child.position) + child.margin.Size);
        }

        return needed;
    }

    /// <summary>Gives each child its place; by default each lies at its anchor.</summary>
    protected virtual void ArrangeContent()
    {
        foreach (var child in children)
        {
            if (child.Visible)
                child.PlaceIn(Bounds);
        }
    }

    /// <summary>The size it takes where this room is free, its margin not counted.</summary>
    protected internal Vector2 Measure(Vector2 room)
    {
        var inner = Vector2.Max(room - margin.Size, Vector2.Zero);
        return Measure(inner, fill.HasFlag(Fill.Width) && float.IsFinite(inner.X), fill.HasFlag(Fill.Height) && float.IsFinite(inner.Y));
    }

    /// <summary>The same as if it filled nothing: what a parent must hold that fits its content.</summary>
    protected internal Vector2 MeasureTight(Vector2 room) => Measure(Vector2.Max(room - margin.Size, Vector2.Zero), false, false);

    private Vector2 Measure(Vector2 inner, bool fillsWidth, bool fillsHeight)
    {
        var known = new Vector2(size.X > 0 ? size.X : inner.X, size.Y > 0 ? size.Y : inner.Y);
        var knowsWidth = size.X > 0 || fillsWidth;
        var knowsHeight = size.Y > 0 || fillsHeight;
        if (knowsWidth && knowsHeight)
            return known;
        var content = MeasureContent(known);
        return new(knowsWidth ? known.X : content.X, knowsHeight ? known.Y : content.Y);
    }

    /// <summary>Lays the node into a part of its parent, at its anchor.</summary>
    protected internal void PlaceIn(Box room)
    {
        var inner = room.Shrink(margin);
        var wanted = Measure(room.Size);
        Arrange(inner.Place + (inner.Size - wanted) * anchor.Share(), wanted);
    }

    protected internal void Arrange(Vector2 at, Vector2 given)
    {
        place = at;
        if (!needsLayout && given == laidSize)
            return;
        laidSize = given;
        needsLayout = false;
        ArrangeContent();
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        needsLayout = true;
        Parent?.LayOutAgain();
    }
}
