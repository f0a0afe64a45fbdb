using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;
using Mistvale.Engine;
using Keyboard = Microsoft.Xna.Framework.Input.Keyboard;
using Mouse = Mistvale.Desktop.Mouse;

namespace Mistvale.Desktop;

/// <summary>The window: hands time, pointer and keys to the stage, and shows what the stage draws.</summary>
internal sealed class GameScreen : Game
{
    // Where the screen does not set the pace, nobody sees more pictures than these.
    private const double SecondsPerFrame = 1 / 60.0;
    private const int FramesToJudgePace = 30;

    private readonly GameHost host;
    private readonly LaunchOptions options;
    private readonly FaultGuard faults;
    private readonly Task setting;
    private readonly GraphicsDeviceManager graphics;
    private ScreenshotTaker? screenshot;
    private WindowPainter? painter;
    private Mouse? mouse;
    private long lastFrame = Stopwatch.GetTimestamp();
    private int hastyFrames;
    private bool isSeen;

    /// <param name="setting">Sets the first scene beside us; the stage belongs to it until it is done.</param>
    public GameScreen(GameHost host, LaunchOptions options, FaultGuard faults, Task setting)
    {
        this.host = host;
        this.options = options;
        this.faults = faults;
        this.setting = setting;
        var (width, height) = FirstSize();
        graphics = new(this)
        {
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.None,
            HardwareModeSwitch = false,
            IsFullScreen = host.IsFullScreen && options.Width == 0,
            SynchronizeWithVerticalRetrace = true,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        Window.Title = "Mistvale";
        Window.AllowUserResizing = true;
        Window.ClientSizeChanged += (_, _) => FitStage();
        Window.KeyDown += (_, press) => faults.Run(() => PressKey(press.Key));
        Window.TextInput += (_, typed) => faults.Run(() => host.Stage.Keyboard.Type(typed.Character.ToString()));
        host.FullScreenChanged += ToggleFullScreen;
        host.QuitAsked += Exit;
    }

    protected override void LoadContent()
    {
        mouse = new();
        painter = new(GraphicsDevice, host.Stage.Services.Pictures);
        setting.Wait();
        FitStage();
        if (options.Screenshot is not null || options.Presses.Count > 0)
            screenshot = new(host.Stage, options);
    }

    protected override void Update(GameTime time)
    {
        try
        {
            mouse!.Tell(host.Stage);
            host.Stage.Advance((float)time.ElapsedGameTime.TotalSeconds);
        }
        catch (Exception fault)
        {
            faults.Tell(fault);
        }
    }

    protected override void Draw(GameTime time)
    {
        GraphicsDevice.Clear(Palette.MapPaper);
        try
        {
            painter!.Draw(host.Stage);
            if (screenshot is not null && screenshot.IsDone(GraphicsDevice, (float)time.ElapsedGameTime.TotalSeconds))
                Exit();
        }
        catch (Exception fault)
        {
            faults.Tell(fault);
        }
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        if (!isSeen)
            BeSeen();
        KeepPace();
    }

    protected override void OnExiting(object sender, ExitingEventArgs arguments)
    {
        // After a fault the last good save is worth more than what is in memory.
        if (!faults.HasStruck)
            host.Close();
        base.OnExiting(sender, arguments);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            mouse?.Dispose();
            painter?.Dispose();
            graphics.Dispose();
        }

        base.Dispose(disposing);
    }

    private (int Width, int Height) FirstSize()
    {
        if (options.Width > 0)
            return (options.Width, options.Height);
        // Large enough to read on a dense screen, with room for the desktop around it.
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        var scale = Math.Max(1, Math.Min(screen.Width * .8f / 1280, screen.Height * .8f / 720));
        return ((int)(1280 * scale), (int)(720 * scale));
    }

    /// <summary>The first picture is on screen. What nobody needed for it comes now.</summary>
    private void BeSeen()
    {
        if (options.ReportsStart)
        {
            if (host.Stage.Services.Pictures.IsBusy)
                return;
            Console.WriteLine(DateTime.UtcNow.Ticks);
            Exit();
            return;
        }

        isSeen = true;
        faults.Run(host.TellSeen);
    }

    private void FitStage()
    {
        var size = Window.ClientBounds;
        if (setting.IsCompleted && size.Width > 0 && size.Height > 0)
            host.Stage.Resize(size.Width, size.Height);
    }

    private void ToggleFullScreen()
    {
        graphics.IsFullScreen = host.IsFullScreen;
        graphics.ApplyChanges();
        FitStage();
    }

    private void PressKey(Keys key)
    {
        if (key == Keys.F11)
        {
            host.IsFullScreen = !host.IsFullScreen;
            return;
        }

        var held = Keyboard.GetState();
        var shift = held.IsKeyDown(Keys.LeftShift) || held.IsKeyDown(Keys.RightShift);
        var control = held.IsKeyDown(Keys.LeftControl) || held.IsKeyDown(Keys.RightControl)
            || (OperatingSystem.IsMacOS() && (held.IsKeyDown(Keys.LeftWindows) || held.IsKeyDown(Keys.RightWindows)));
        host.Stage.Keyboard.Press(key, shift, control);
    }

    /// <summary>Sleeps where no screen slows us down, as on a display without vertical sync.</summary>
    private void KeepPace()
    {
        var spent = Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        hastyFrames = spent < SecondsPerFrame / 4 ? hastyFrames + 1 : Math.Max(0, hastyFrames - 1);
        if (hastyFrames > FramesToJudgePace)
        {
            hastyFrames = FramesToJudgePace + 1;
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, SecondsPerFrame - spent)));
        }

        lastFrame = Stopwatch.GetTimestamp();
    }
}
