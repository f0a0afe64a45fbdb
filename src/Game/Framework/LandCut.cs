namespace Mistvale.Screens;

/// <summary>Which part of a painted land a view shows. All of it is measured in the land's own units.</summary>
/// <param name="High">So much of its height.</param>
/// <param name="Level">How far down that lies, from 0 to 1.</param>
/// <param name="LeastWide">A short view shows at least so much, so that no hall loses its roof.</param>
public readonly record struct LandCut(float High, float Level, float LeastWide = 0)
{
    /// <summary>All that a window has room for.</summary>
    public static readonly LandCut Whole = new(720, .5f);

    /// <summary>One stands close to the houses, and a little below them.</summary>
    public static readonly LandCut Street = new(554, .2f);

    /// <summary>The horizon, and the first steps of the floor.</summary>
    public static readonly LandCut Strip = new(250, .06f, 1060);

    /// <summary>Close enough to see what somebody does there.</summary>
    public static readonly LandCut Yard = new(250, .14f, 760);

    /// <summary>Where the moon stands at night, over every land.</summary>
    private static readonly (Vector2 From, Vector2 To) Moon = (new(1208, 34), new(1260, 86));

    /// <summary>A picture on a page, and not the scene itself.</summary>
    public bool IsFramed => LeastWide > 0;

    /// <summary>Upper left and lower right corner for a view of this size, as shares of the land.</summary>
    public Vector4 In(Vector2 view)
    {
        var land = ArenaGround.LandSize;
        var shape = view.X / view.Y;
        var width = Math.Min(Math.Max(LeastWide, High * shape), Math.Min(land.X, land.Y * shape));
        var height = width / shape;
        var (left, top) = ((land.X - width) / 2, (land.Y - height) * Level);

        // A picture has all of the moon or nothing. Half of it in a corner would be a hole in the paper.
        var showsMoon = left + width > Moon.From.X && top < Moon.To.Y;
        if (IsFramed && showsMoon && (left + width < Moon.To.X || top > Moon.From.Y))
            top = Math.Min(Moon.To.Y, land.Y - height);

        return new(left / land.X, top / land.Y, (left + width) / land.X, (top + height) / land.Y);
    }
}
