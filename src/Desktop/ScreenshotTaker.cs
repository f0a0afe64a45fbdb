using Microsoft.Xna.Framework.Graphics;
using Mistvale.Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace Mistvale.Desktop;

/// <summary>Presses what the command line asks for, waits, and writes a picture of the window.</summary>
internal sealed class ScreenshotTaker(Stage stage, LaunchOptions options)
{
    private const float BetweenPresses = .6f;

    private readonly StageDriver player = new(stage);
    private readonly Queue<string> presses = new(options.Presses);
    private float wait = BetweenPresses;

    /// <summary>Call it when the picture stands in the back buffer. True once the program may end.</summary>
    public bool IsDone(GraphicsDevice device, float seconds)
    {
        wait -= seconds;
        if (wait > 0)
            return false;
        if (presses.TryDequeue(out var words))
        {
            player.Press(words);
            wait = presses.Count > 0 ? BetweenPresses : options.After;
            return false;
        }

        if (options.Screenshot is null)
            return false;
        Write(device, options.Screenshot);
        return true;
    }

    private static void Write(GraphicsDevice device, string path)
    {
        var (width, height) = (device.PresentationParameters.BackBufferWidth, device.PresentationParameters.BackBufferHeight);
        var pixels = new Color[width * height];
        device.GetBackBufferData(pixels);
        using var picture = new Texture2D(device, width, height);
        picture.SetData(pixels);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        picture.SaveAsPng(file, width, height);
    }
}
