using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The painted ground. Its middle 1280 × 720 units stay where the figures stand; a wide or high window sees more of it.</summary>
public sealed class ArenaGround : Node
{
    private readonly string picture;

    public ArenaGround(string arena)
    {
        picture = PictureOf(arena);
        Fill = Fill.Both;
    }

    public static string PictureOf(string arena) => "arenas/" + arena;

    protected override void Draw(Painter painter)
    {
        var size = Stage.Services.Pictures.SizeOf(picture);
        if (size.X <= 0)
            return;

        var scale = Math.Max(1, Math.Max(Bounds.Width / size.X, Bounds.Height / size.Y));
        painter.Picture(picture, new((Bounds.Size - (size * scale)) / 2, size * scale));
    }
}
