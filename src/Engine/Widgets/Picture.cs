namespace Mistvale.Engine;

/// <summary>A picture by id, stretched to its size. Without a size it takes the picture's own.</summary>
public class Picture(string id) : Node
{
    private string id = id;

    public string Id
    {
        get => id;
        set
        {
            if (id == value)
                return;
            id = value;
            LayOutAgain();
        }
    }

    /// <summary>White pictures take this colour; others are multiplied with it.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Shows it the other way round.</summary>
    public bool IsMirrored { get; set; }

    protected override Vector2 MeasureContent(Vector2 room) => Stage.Services.Pictures.SizeOf(id);

    protected override void Draw(Painter painter) =>
        painter.Picture(id, Bounds, IsMirrored ? new(1, 0, 0, 1) : new(0, 0, 1, 1), Tint);
}
