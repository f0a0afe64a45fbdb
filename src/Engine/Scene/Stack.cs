namespace Mistvale.Engine;

/// <summary>Lays its children one after another. Those that fill its direction share what the others leave.</summary>
public abstract class Stack(bool runsDown) : Node
{
    private float spacing;
    private Insets padding;
    private Align align;

    public float Spacing
    {
        get => spacing;
        set
        {
            spacing = value;
            LayOutAgain();
        }
    }

    /// <summary>Room kept free inside, between the edges and the children.</summary>
    public Insets Padding
    {
        get => padding;
        set
        {
            padding = value;
            LayOutAgain();
        }
    }

    /// <summary>Where the children lie across the direction.</summary>
    public Align Align
    {
        get => align;
        set
        {
            align = value;
            LayOutAgain();
        }
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var inner = Vector2.Max(room - padding.Size, Vector2.Zero);
        float along = 0, across = 0;
        float? share = null;
        var count = 0;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;

            // How high a text becomes depends on what those after it leave of the row.
            var free = !runsDown && Fills(child) ? Make(share ??= ShareOfRest(inner), Across(inner)) : Free(inner, along);
            var needed = child.MeasureTight(free) + child.Margin.Size;
            along += Along(needed) + (count++ > 0 ? spacing : 0);
            across = Math.Max(across, Across(needed));
        }

        return Make(along, across) + padding.Size;
    }

    protected override void ArrangeContent()
    {
        var inner = Bounds.Shrink(padding);
        var share = ShareOfRest(inner.Size);
        var at = 0f;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var room = Fills(child) ? Make(share, Across(inner.Size)) : Free(inner.Size, at);
            var taken = child.Measure(room);
            var outer = taken + child.Margin.Size;
            var aside = (Across(inner.Size) - Across(outer)) * (int)align / 2f;
            child.Arrange(inner.Place + Make(at, aside) + child.Margin.Place, taken);
            at += Along(outer) + spacing;
        }
    }

    private float ShareOfRest(Vector2 inner)
    {
        var rest = Along(inner) + spacing;
        var sharing = 0;
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            rest -= spacing;
            if (Fills(child))
                sharing++;
            else
                rest -= Along(child.Measure(inner) + child.Margin.Size);
        }

        return sharing == 0 ? 0 : Math.Max(0, rest / sharing);
    }

    private bool Fills(Node child) => child.Fill.HasFlag(runsDown ? Fill.Height : Fill.Width);

    // A text in a row may use what is left of it; a column lets its children grow downwards without end.
    private Vector2 Free(Vector2 inner, float used) =>
        runsDown ? new(inner.X, float.PositiveInfinity) : new(Math.Max(0, inner.X - used), inner.Y);

    private float Along(Vector2 size) => runsDown ? size.Y : size.X;

    private float Across(Vector2 size) => runsDown ? size.X : size.Y;

    private Vector2 Make(float along, float across) => runsDown ? new(across, along) : new(along, across);
}
