namespace Mistvale.Engine;

/// <summary>An upright rectangle in canvas units.</summary>
public readonly record struct Box(float X, float Y, float Width, float Height)
{
    public Box(Vector2 place, Vector2 size) : this(place.X, place.Y, size.X, size.Y)
    {
    }

    public float Right => X + Width;
    public float Bottom => Y + Height;
    public Vector2 Place => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Bottom;

    public bool Touches(Box other) => X < other.Right && other.X < Right && Y < other.Bottom && other.Y < Bottom;

    /// <summary>How much room both take up.</summary>
    public float Shared(Box other) =>
        Math.Max(0, Math.Min(Right, other.Right) - Math.Max(X, other.X)) * Math.Max(0, Math.Min(Bottom, other.Bottom) - Math.Max(Y, other.Y));

    /// <summary>This box with its edges moved in; negative insets move them out.</summary>
    public Box Shrink(Insets by) => new(X + by.Left, Y + by.Top, Width - by.Left - by.Right, Height - by.Top - by.Bottom);
}
