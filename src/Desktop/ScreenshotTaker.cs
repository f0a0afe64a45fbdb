using Microsoft.Xna.Framework.Graphics;
using Mistvale.Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace Mistvale.Desktop;

/// <summary>Presses what the command line asks for, and writes pictures of the window.</summary>
internal sealed class ScreenshotTaker(Stage stage, LaunchOptions options)
{
    private const float BetweenSteps = .6f;

    private readonly StageDriver player = new(stage);
    private readonly Queue<LaunchStep> steps = new(options.Steps);
    private float wait = options.Steps is [LaunchStep.Picture] ? options.After : BetweenSteps;

    /// <summary>Call it when the picture stands in the back buffer. True once the program may end.</summary>
    public bool IsDone(GraphicsDevice device, float seconds)
    {
        wait -= seconds;
        if (wait > 0 || !steps.TryPeek(out var step))
            return false;

        switch (step)
        {
            // The machine may be slow, and the game may have something to say first.
            case LaunchStep.Press press when !player.Has(press.Words) || stage is { Panels.Top: null, Scene.HasBeenSeen: false }:
                return false;
            case LaunchStep.Press press:
                player.Press(press.Words);
                break;
            case LaunchStep.Key key:
                player.PressKey(key.Which);
                break;
            case LaunchStep.Picture when stage.Services.Pictures.IsBusy:
                // What it waits for fades in once it is there.
                wait = BetweenSteps;
                return false;
            case LaunchStep.Picture picture:
                Write(device, picture.Path);
                break;
        }

        steps.Dequeue();
        wait = steps.TryPeek(out var next) && next is LaunchStep.Picture ? options.After : BetweenSteps;
        return next is null && step is LaunchStep.Picture;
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
