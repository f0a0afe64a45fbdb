using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>
/// The painted ground. Its middle 1280 × 720 units lie under the field; a high window makes both larger, and in a very wide
/// one the land goes on as its own mirror.
/// </summary>
public sealed class ArenaGround : Node
{
    private const float FieldHeight = 720;

    private readonly string picture;

    public ArenaGround(string arena)
    {
        picture = PictureOf(arena);
        Fill = Fill.Both;
    }

    public static string PictureOf(string arena) => "arenas/" + arena;

    /// <summary>How much larger the ground and everybody on it are drawn.</summary>
    public static float ScaleIn(Vector2 canvas) => Math.Max(1, canvas.Y / FieldHeight);

    protected override void Draw(Painter painter)
    {
        var size = Stage.Services.Pictures.SizeOf(picture) * ScaleIn(Bounds.Size);
        if (size.X <= 0)
            return;

        var middle = new Box((Bounds.Size - size) / 2, size);
        painter.Picture(picture, middle);
        if (middle.X <= 0)
            return;

        painter.Picture(picture, middle with { X = middle.X - size.X }, new(1, 0, 0, 1));
        painter.Picture(picture, middle with { X = middle.Right }, new(1, 0, 0, 1));
    }
}
