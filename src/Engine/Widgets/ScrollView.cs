namespace Mistvale.Engine;

/// <summary>
/// A window onto something larger: scrolled by the wheel, by its bar or by dragging what it shows. Content that fills the
/// height is at least as high as the window.
/// </summary>
public class ScrollView : Node
{
    private const float BarRoom = 20;
    private const float Glide = 16;

    // Shadows and rough edges may reach a little beyond the sides, and frames beyond the first and the last line.
    private const float Overhang = 8;

    private readonly ScrollBar bar;
    private Node content = new();
    private Vector2 offset;
    private Vector2 target;

    public ScrollView(Node? content = null)
    {
        Fill = Fill.Both;
        TakesPointer = Clips = true;
        bar = new(this) { Order = 1 };
        Add(bar);
        Content = content ?? new Column();
    }

    public Node Content
    {
        get => content;
        set
        {
            content.Remove();
            content = Add(value);
        }
    }

    /// <summary>Both for a map, which then has no bar.</summary>
    public Fill Directions { get; set; } = Fill.Height;

    public override bool KeepsTipsOut => Directions != Fill.Both;

    /// <summary>The point of the content that lies in the upper left corner.</summary>
    public Vector2 Offset
    {
        get => offset;
        set => offset = target = Limit(value);
    }

    /// <summary>How far it can be scrolled.</summary>
    public Vector2 Furthest => Vector2.Max(content.Area.Size - new Vector2(Bounds.Width, ViewHeight), Vector2.Zero);

    /// <summary>Where it glides to; the same as <see cref="Offset"/> when it rests.</summary>
    protected Vector2 Target => target;

    /// <summary>How much of its height it uses.</summary>
    protected internal virtual float ViewHeight => Bounds.Height;

    protected virtual float WheelStep => 74;

    protected override Box ClipBox =>
        (Bounds with { Height = ViewHeight }).Shrink(new(-Overhang, offset.Y > 0 ? 0 : -Overhang, -Overhang, offset.Y < Furthest.Y ? 0 : -Overhang));

    /// <summary>Moves there smoothly.</summary>
    public void GlideTo(Vector2 place) => target = Limit(place);

    protected override Vector2 MeasureContent(Vector2 room) => content.MeasureTight(room with { Y = float.PositiveInfinity }) + content.Margin.Size;

    protected override void ArrangeContent()
    {
        var endless = new Vector2(Directions.HasFlag(Fill.Width) ? float.PositiveInfinity : Bounds.Width, float.PositiveInfinity);
        var size = content.Measure(endless);
        bar.Visible = Directions == Fill.Height && size.Y > Bounds.Height + .5f;
        if (bar.Visible)
            size = content.Measure(endless with { X = Bounds.Width - BarRoom });
        if (content.Fill.HasFlag(Fill.Height))
            size.Y = Math.Max(size.Y, Bounds.Height);
        content.Arrange(Vector2.Zero, size);
        bar.Arrange(new(Bounds.Width - ScrollBar.Thickness, 0), new(ScrollBar.Thickness, ViewHeight));
        (offset, target) = (Limit(offset), Limit(target));
        content.Position = -offset;
    }

    protected override void OnFrame(float seconds)
    {
        if (offset != target)
        {
            offset = Vector2.Lerp(offset, target, Math.Min(1, seconds * Glide));
            if (Vector2.DistanceSquared(offset, target) < .1f)
                offset = target;
        }

        // Whole pixels keep the letters still while they move.
        var scale = Stage.PixelsPerUnit;
        content.Position = new(-MathF.Round(offset.X * scale) / scale, -MathF.Round(offset.Y * scale) / scale);
    }

    protected internal override bool OnWheel(float notches)
    {
        var before = target;
        GlideTo(target - new Vector2(0, notches * WheelStep));
        return target != before;
    }

    protected internal override bool OnDragStart(Vector2 at) => Furthest != Vector2.Zero;

    protected internal override void OnDrag(Vector2 at, Vector2 moved) => Offset -= moved;

    protected internal override void OnReveal(Node node)
    {
        var top = content.FromStage(node.ToStage(Vector2.Zero));
        var least = top + node.Area.Size - new Vector2(Bounds.Width, ViewHeight);
        GlideTo(Vector2.Clamp(target, least, Vector2.Max(top, least)));
    }

    private Vector2 Limit(Vector2 place)
    {
        var limited = Vector2.Clamp(place, Vector2.Zero, Furthest);
        return new(Directions.HasFlag(Fill.Width) ? limited.X : 0, Directions.HasFlag(Fill.Height) ? limited.Y : 0);
    }
}
