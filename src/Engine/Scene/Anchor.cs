namespace Mistvale.Engine;

/// <summary>One of nine points of a box. A node's own point of that name is laid upon its parent's.</summary>
public enum Anchor
{
    TopLeft, Top, TopRight,
    Left, Centre, Right,
    BottomLeft, Bottom, BottomRight,
}

public static class Anchors
{
    /// <summary>The point as shares of width and height.</summary>
    public static Vector2 Share(this Anchor anchor) => new((int)anchor % 3 / 2f, (int)anchor / 3 / 2f);
}
