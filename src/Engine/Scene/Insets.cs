namespace Mistvale.Engine;

/// <summary>Distances from the four edges of a box. A single number means all four.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float sides, float aboveAndBelow) : this(sides, aboveAndBelow, sides, aboveAndBelow)
    {
    }

    public Vector2 Place => new(Left, Top);
    public Vector2 Size => new(Left + Right, Top + Bottom);

    public static implicit operator Insets(float all) => new(all, all, all, all);

    public static Insets operator -(Insets insets) => new(-insets.Left, -insets.Top, -insets.Right, -insets.Bottom);
}
