using Microsoft.Xna.Framework;

namespace Mistvale.Bench;

/// <summary>The least that MonoGame can open: what any start is measured against.</summary>
internal sealed class BareWindow : Game
{
    public const string Argument = "bare-window";

    private readonly GraphicsDeviceManager graphics;
    private int frames;

    private BareWindow() => graphics = new(this) { PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720 };

    public static int Open()
    {
        using var window = new BareWindow();
        window.Run();
        return 0;
    }

    protected override void Draw(GameTime time)
    {
        GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Wheat);
        // Drawn and shown: the second one begins when the first is on screen.
        if (++frames < 2)
            return;
        Console.WriteLine(DateTime.UtcNow.Ticks);
        Exit();
    }

    protected override void Dispose(bool disposing)
    {
        graphics.Dispose();
        base.Dispose(disposing);
    }
}
