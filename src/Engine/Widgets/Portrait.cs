namespace Mistvale.Engine;

/// <summary>A face in a frame whose colour tells the faction.</summary>
public class Portrait : Node
{
    // The large pictures glitter when they are shown this small.
    private const float SmallBelow = 100;

    // Head and collar alone: the rest of the picture is for large frames.
    private static readonly Vector4 Head = new(.11f, .04f, .89f, .82f);
    private static readonly Vector4 Turned = new(Head.Z, Head.Y, Head.X, Head.W);

    private string id = "";
    private string large = "";
    private string small = "";

    public Portrait(string id) => Id = id;

    public string Id
    {
        get => id;
        set => (id, large, small) = (value, "portraits/" + value, "portraits/small/" + value);
    }

    /// <summary>All are drawn looking left. Whoever stands at the left of what they belong to turns to it.</summary>
    public bool LooksLeft { get; set; }

    public Color Frame { get; set; } = Palette.SoftInk;

    protected override Vector2 MeasureContent(Vector2 room) => new(58);

    protected override void Draw(Painter painter)
    {
        painter.Part(Kit.PortraitGround, Bounds);
        var isSmall = Bounds.Width < SmallBelow || Stage.Services.Pictures.IsMissing(large);
        painter.Picture(isSmall ? small : large, Bounds.Shrink(2), LooksLeft ? Head : Turned);
        painter.Part(Kit.PortraitFrame, Bounds, Frame);
        painter.Part(Kit.PortraitOutline, Bounds);
    }
}
