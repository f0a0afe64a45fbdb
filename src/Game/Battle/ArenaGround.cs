using Mistvale.Engine;

namespace Mistvale.Screens;

/// <summary>The painted ground. Its middle 1280 × 720 units stay where the figures stand; the rest fills wide windows.</summary>
public sealed class ArenaGround : Node
{
    private readonly string picture;

    public ArenaGround(string arena)
    {
        picture = "arenas/" + arena;
        Fill = Fill.Both;
    }

    protected override void Draw(Painter painter)
    {
        var size = Stage.Services.Pictures.SizeOf(picture);
        if (size.X <= 0)
            return;

        var height = Math.Max(720, Bounds.Height);
        var width = size.X / size.Y * height;
        painter.Picture(picture, new((Bounds.Width - width) / 2, (Bounds.Height - height) / 2, width, height));
    }
}
