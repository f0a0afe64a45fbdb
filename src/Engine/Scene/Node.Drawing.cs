namespace Mistvale.Engine;

// How a node is drawn, and which point of the stage is which of its own.
public partial class Node
{
    private const float FocusGap = 3;

    /// <summary>0 is not seen at all; counts for everything below the node too.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Falls on the pictures of the node and of everything below it; without one, its parent's does.</summary>
    public Light? Lighting { get; set; }

    /// <summary>1 is its natural size. Neither this nor the rotation moves its neighbours.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>In radians, clockwise.</summary>
    public float Rotation { get; set; }

    /// <summary>The point, in shares of the size, about which it is scaled and turned.</summary>
    public Vector2 Pivot { get; set; } = new(.5f, .5f);

    /// <summary>Cuts off what its children draw beyond its bounds.</summary>
    public bool Clips { get; set; }

    /// <summary>What <see cref="Clips"/> leaves to be seen.</summary>
    protected virtual Box ClipBox => Bounds;

    public Vector2 ToStage(Vector2 point)
    {
        for (var node = this; node is not null; node = node.Parent)
            point = Vector2.Transform(point, node.ToParent());
        return point;
    }

    public Vector2 FromStage(Vector2 point)
    {
        var above = Parent is null ? point : Parent.FromStage(point);
        return Matrix3x2.Invert(ToParent(), out var back) ? Vector2.Transform(above, back) : above;
    }

    /// <summary>Draws the node itself, from its top left corner; its children come after.</summary>
    protected virtual void Draw(Painter painter)
    {
    }

    /// <summary>Draws what lies above the children.</summary>
    protected virtual void DrawAbove(Painter painter)
    {
    }

    internal void Paint(Painter painter)
    {
        if (!visible || Opacity <= 0)
            return;
        var before = painter.Enter(ToParent(), Opacity, Lighting);
        Draw(painter);
        if (Clips)
            painter.PushClip(ClipBox);
        foreach (var child in children)
            child.Paint(painter);
        if (Clips)
            painter.PopClip();
        DrawAbove(painter);
        if (stage is { Keyboard.ShowsFocus: true } && HasFocus)
            painter.Part(Kit.Focus, Bounds.Shrink(-FocusGap));
        painter.Leave(before);
    }

    private Matrix3x2 ToParent()
    {
        var at = place + position;
        if (Scale == Vector2.One && Rotation == 0)
            return Matrix3x2.CreateTranslation(at.X, at.Y);
        var pivot = laidSize * Pivot;
        return Matrix3x2.CreateTranslation(-pivot.X, -pivot.Y)
            * Matrix3x2.CreateScale(Scale.X, Scale.Y)
            * Matrix3x2.CreateRotation(Rotation)
            * Matrix3x2.CreateTranslation(at.X + pivot.X, at.Y + pivot.Y);
    }
}
