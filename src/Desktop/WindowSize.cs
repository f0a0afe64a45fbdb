using System.Globalization;
using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>The window in pixels: as the command line says, as the player left it, or as the screen allows.</summary>
internal readonly record struct WindowSize(int Width, int Height)
{
    private const string Name = "window";
    private const float ShareOfScreen = .8f;

    /// <summary>Below this nobody could read a word, or find the window again.</summary>
    public static WindowSize Least { get; } = new(640, 360);

    /// <summary>None at the very first start: then only the screen can tell.</summary>
    public static WindowSize? Known(LaunchOptions options, Preferences preferences) =>
        options.Size ?? (Parse(preferences.Get(Name, "")) is { } left ? new(Math.Max(left.Width, Least.Width), Math.Max(left.Height, Least.Height)) : null);

    /// <summary>As it was left, unless that was on a larger screen. Else large enough to read on a dense one, with room for the desktop around it.</summary>
    public static WindowSize OnScreen(WindowSize screen, WindowSize? left)
    {
        if (left is { } size && size.Width <= screen.Width && size.Height <= screen.Height)
            return size;

        var scale = Math.Max(1, Math.Min(screen.Width * ShareOfScreen / 1280, screen.Height * ShareOfScreen / 720));
        return new((int)(1280 * scale), (int)(720 * scale));
    }

    public static WindowSize? Parse(string text) =>
        text.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var wide)
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var high)
        && wide is > 0 and < 20_000 && high is > 0 and < 20_000
            ? new(wide, high)
            : null;

    public void Remember(Preferences preferences) => preferences.Set(Name, $"{Width}x{Height}");
}
