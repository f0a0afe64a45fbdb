namespace Mistvale.Screens;

/// <summary>A red sign that bobs over whoever or whatever waits for the hero.</summary>
internal static class NewsBob
{
    private const float Wide = 30;

    /// <param name="x">The middle.</param>
    /// <param name="y">The upper edge of what it hangs over.</param>
    public static void Draw(Painter painter, string icon, float x, float y, float time)
    {
        var box = new Box(x - (Wide / 2), y - Wide - 4 + (3 * MathF.Sin(time * 3)), Wide, Wide);
        painter.Picture(Rings.Fill, new(box.Place - new Vector2(7), box.Size + new Vector2(14)), Palette.MapPaper);
        painter.Picture(icon, box, Palette.Red);
    }
}
