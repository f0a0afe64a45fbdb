/*
 * Connects the MonoGame window to the game's stage. The constructor waits for the Backstage that
 * is prepared on another thread, and LoadContent waits until the first scene is set; before that
 * the stage must not be touched from here. From then on each Update feeds the mouse and advances
 * the stage, Draw paints it, and EndDraw notes the first visible picture and holds the pace. Input
 * and frames run under FaultGuard, so a first fault becomes a page instead of ending the program.
 */
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;
using Mistvale.Engine;
using Keyboard = Microsoft.Xna.Framework.Input.Keyboard;

namespace Mistvale.Desktop;

/// <summary>The window: hands time, pointer and keys to the stage, and shows what the stage draws.</summary>
internal sealed class GameScreen : Game
{
    // Where the screen does not set the pace, nobody sees more pictures than these.
    private const double SecondsPerFrame = 1 / 60.0;
    /// <summary>
    /// More hasty frames than this must pile up before KeepPace begins to sleep, so a few quick
    /// ones do not slow the game.
    /// </summary>
    private const int FramesToJudgePace = 30;
    private const string MaximisedName = "maximised";

    private readonly GameHost host;
    private readonly LaunchOptions options;
    private readonly FaultGuard faults;
    private readonly Backstage backstage;
    private readonly GraphicsDeviceManager graphics;
    private readonly HeldKeys held = new();
    private ScreenshotTaker? screenshot;
    private WindowPainter? painter;
    private Mouse? mouse;
    private long lastFrame = Stopwatch.GetTimestamp();
    private int hastyFrames;
    /// <summary>
    /// Turns true once the first picture has been shown. Until then the host hears nothing of the
    /// window gaining or losing focus.
    /// </summary>
    private bool isSeen;

    /// <summary>How large the window is while it neither fills the screen nor is maximised.</summary>
    private WindowSize windowed;
    private bool isMaximised;

    /// <param name="opening">Is waited for once the window's own libraries are open.</param>
    public GameScreen(LaunchOptions options, Task<Backstage> opening)
    {
        // Blocks until the preparation is done. If that failed, its fault comes out here.
        backstage = opening.Result;
        host = backstage.Host;
        faults = backstage.Faults;
        this.options = options;
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        // A size from the command line wins and is taken as it is. It also keeps the window from
        // starting full screen or maximised.
        var size = options.Size ?? WindowSize.OnScreen(new(screen.Width, screen.Height), backstage.Size);
        graphics = new(this)
        {
            PreferredBackBufferWidth = size.Width,
            PreferredBackBufferHeight = size.Height,
            PreferredDepthStencilFormat = DepthFormat.None,
            HardwareModeSwitch = false,
            IsFullScreen = host.IsFullScreen && options.Size is null,
            SynchronizeWithVerticalRetrace = true,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        Window.Title = "Mistvale";
        Window.AllowUserResizing = true;
        Window.ClientSizeChanged += (_, _) => FitStage();
        // Key events arrive outside the try blocks of Update and Draw, so they need a guard of
        // their own.
        Window.KeyDown += (_, press) => faults.Run(() => PressKey(press.Key));
        Window.KeyUp += (_, press) => held.Release(press.Key);
        Window.TextInput += (_, typed) => faults.Run(() => host.Stage.Keyboard.Type(typed.Character.ToString()));
        windowed = size;
        isMaximised = options.Size is null && host.Preferences.Get(MaximisedName, false);
        host.FullScreenChanged += ToggleFullScreen;
        host.QuitAsked += Exit;
    }

    protected override void OnActivated(object sender, EventArgs arguments)
    {
        base.OnActivated(sender, arguments);
        if (isSeen)
            faults.Run(host.TellReturned);
    }

    protected override void OnDeactivated(object sender, EventArgs arguments)
    {
        base.OnDeactivated(sender, arguments);
        if (isSeen && !faults.HasStruck)
            faults.Run(host.TellLeft);
    }

    protected override void LoadContent()
    {
        Sdl.SetWindowMinimumSize(Window.Handle, WindowSize.Least.Width, WindowSize.Least.Height);
        if (isMaximised && !graphics.IsFullScreen)
            Sdl.MaximiseWindow(Window.Handle);

        mouse = new();
        painter = new(GraphicsDevice, host.Stage.Services.Pictures, backstage.Rehearsal);
        // The task that sets the first scene owns the stage until here. FitStage ignores size
        // changes before that, so it is called right after to make up for them.
        backstage.Setting.Wait();
        FitStage();
        if (options.Steps.Count > 0)
            screenshot = new(host.Stage, options);
    }

    protected override void Update(GameTime time)
    {
        try
        {
            // Comes before Advance, so that clicks since the last frame take effect in this one.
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
            // Asked after painting and before EndDraw presents the frame, as the screenshot reads
            // the back buffer.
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
        // This call presents the picture, so only after it can the picture count as seen. The time
        // it waits for vertical sync also goes into what KeepPace measures.
        base.EndDraw();
        if (!isSeen)
            BeSeen();
        KeepPace();
    }

    protected override void OnExiting(object sender, ExitingEventArgs arguments)
    {
        // After a fault the last good save is worth more than what is in memory.
        if (!faults.HasStruck)
        {
            // A size forced by the command line is not remembered as the player's own.
            if (options.Size is null)
            {
                NoteWindow();
                windowed.Remember(host.Preferences);
                host.Preferences.Set(MaximisedName, isMaximised);
            }

            // When the host declines to close, the exit is cancelled and the game goes on.
            faults.Run(() => arguments.Cancel = !host.Close());
        }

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

    /// <summary>The first picture is on screen. What nobody needed for it comes now.</summary>
    private void BeSeen()
    {
        if (options.ReportsStart)
        {
            // isSeen stays false on this path, so EndDraw calls again after each frame until all
            // pictures are loaded, and only then is the time printed.
            if (host.Stage.Services.Pictures.IsBusy)
                return;
            Console.WriteLine(DateTime.UtcNow.Ticks);
            Exit();
            return;
        }

        isSeen = true;
        faults.Run(host.TellSeen);
    }

    private WindowSize Size => new(Window.ClientBounds.Width, Window.ClientBounds.Height);

    private void FitStage()
    {
        var size = Window.ClientBounds;
        // A window may report a size of zero, as when it is minimised; the stage then keeps its
        // last size.
        if (backstage.Setting.IsCompleted && size.Width > 0 && size.Height > 0)
            host.Stage.Resize(size.Width, size.Height);
    }

    /// <summary>How it stands now is how it comes back.</summary>
    private void NoteWindow()
    {
        // The bounds are now those of the screen. Leaving them unnoted keeps the size to go back
        // to.
        if (graphics.IsFullScreen)
            return;

        isMaximised = Sdl.IsMaximised(Window.Handle);
        if (!isMaximised)
            windowed = Size;
    }

    private void ToggleFullScreen()
    {
        // Must run before IsFullScreen changes: on the way in it stores the window's size, and on
        // the way out it leaves that size alone.
        NoteWindow();
        graphics.IsFullScreen = host.IsFullScreen;
        if (!graphics.IsFullScreen)
            (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = (windowed.Width, windowed.Height);

        graphics.ApplyChanges();
        if (isMaximised && !graphics.IsFullScreen)
            Sdl.MaximiseWindow(Window.Handle);

        FitStage();
    }

    private void PressKey(Keys key)
    {
        // Repeats of a held key end here, except for those HeldKeys lets through, such as arrows
        // and Backspace.
        if (!held.Press(key))
            return;

        if (key == Keys.F11)
        {
            host.IsFullScreen = !host.IsFullScreen;
            return;
        }

        var now = Keyboard.GetState();
        var shift = now.IsKeyDown(Keys.LeftShift) || now.IsKeyDown(Keys.RightShift);
        // On macOS the Command key, which the library reports as the Windows key, counts as
        // Control.
        var control = now.IsKeyDown(Keys.LeftControl) || now.IsKeyDown(Keys.RightControl)
            || (OperatingSystem.IsMacOS() && (now.IsKeyDown(Keys.LeftWindows) || now.IsKeyDown(Keys.RightWindows)));
        host.Stage.Keyboard.Press(key, shift, control);
    }

    /// <summary>Sleeps where no screen slows us down, as on a display without vertical sync.</summary>
    private void KeepPace()
    {
        var spent = Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        // Hasty means under a quarter of 1/60 s, about 4.2 ms. Each such frame adds one and each
        // slower one takes one away, so sleeping begins with the 31st hasty frame in a row.
        hastyFrames = spent < SecondsPerFrame / 4 ? hastyFrames + 1 : Math.Max(0, hastyFrames - 1);
        if (hastyFrames > FramesToJudgePace)
        {
            // Held at 31, so a single slower frame brings it to 30 and stops the sleeping at once,
            // however long it had gone on.
            hastyFrames = FramesToJudgePace + 1;
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, SecondsPerFrame - spent)));
        }

        // Taken after the sleep, so the sleep does not count as time spent. A frame of 2 ms sleeps
        // about 14.7 ms and is still judged hasty next time.
        lastFrame = Stopwatch.GetTimestamp();
    }
}
