/*
 * Shows and changes the offset of one ScrollView. It keeps no position of its own: the thumb is
 * worked out from the view whenever it is needed. A press on the thumb takes hold of it, one
 * beside it glides by a page, and a drag sets the offset at once.
 */
namespace Mistvale.Engine;

/// <summary>Tells where in its view one is; drag the thumb, or click beside it for a page.</summary>
internal sealed class ScrollBar : Node
{
    public const float Thickness = 10;

    private const float ShortestThumb = 34;

    // A bar without an end looks like a rule, and says nothing.
    private const float LongestShare = .8f;

    private readonly ScrollView view;
    /// <summary>
    /// From the top of the thumb to the pointer, so that the thumb doesn't jump when it is dragged.
    /// </summary>
    private float grabbedAt;

    public ScrollBar(ScrollView view)
    {
        this.view = view;
        TakesPointer = true;
    }

    private Box Thumb
    {
        get
        {
            // A bar 300 high with 900 left to scroll stands for 1200, so its thumb is 75 long.
            var all = view.Furthest.Y + Bounds.Height;
            var length = Math.Max(ShortestThumb, Bounds.Height * Math.Min(LongestShare, Bounds.Height / all));
            var at = view.Furthest.Y > 0 ? view.Offset.Y / view.Furthest.Y : 0;
            return new(0, (Bounds.Height - length) * at, Thickness, length);
        }
    }

    protected internal override void OnPress(Vector2 at)
    {
        var thumb = Thumb;
        if (thumb.Contains(at))
            grabbedAt = at.Y - thumb.Y;
        else
            view.GlideTo(view.Offset + new Vector2(0, at.Y < thumb.Y ? -Bounds.Height : Bounds.Height));
    }

    protected internal override bool OnDragStart(Vector2 at) => Thumb.Contains(at);

    protected internal override void OnDrag(Vector2 at, Vector2 moved)
    {
        var way = Bounds.Height - Thumb.Height;
        if (way > 0)
            view.Offset = new(0, (at.Y - grabbedAt) / way * view.Furthest.Y);
    }

    protected override void Draw(Painter painter)
    {
        painter.Part(Kit.ScrollTrack, Bounds);
        painter.Part(Kit.ScrollThumb, Thumb);
    }
}
