namespace Mistvale.Screens;

/// <summary>A lamp in the dark: a small clear core, a wide soft glow, and some light on the ground before it.</summary>
public static class Lamplight
{
    private const string Glow = "light/glow";

    private static readonly Color Core = Palette.Hex(0xFFD27A);
    private static readonly Color Around = Palette.Hex(0xD08A40);

    /// <param name="painter">Draws it.</param>
    /// <param name="flame">Where it burns.</param>
    /// <param name="size">1 for a lamp beside a road of the map.</param>
    /// <param name="strength">From 0 to 1.</param>
    public static void Draw(Painter painter, Vector2 flame, float size, float strength)
    {
        Spread(painter, flame + new Vector2(0, 16 * size), new Vector2(120, 52) * size, Around * (strength * .45f));
        Spread(painter, flame, new Vector2(74, 74) * size, Around * (strength * .7f));
        Spread(painter, flame, new Vector2(17, 20) * size, Core * strength);
    }

    /// <summary>Light that lies on the ground or hangs in the air.</summary>
    public static void Spread(Painter painter, Vector2 middle, Vector2 size, Color colour) => painter.Shine(Glow, new(middle - (size / 2), size), colour);
}
