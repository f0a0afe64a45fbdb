using System.ComponentModel;

namespace Mistvale.Engine;

/// <summary>
/// What a program lends its game, and the few things that a game asks of its window. Works without a window too.
/// </summary>
public sealed class GameHost : IDisposable
{
    private const float SecondsBetweenSaves = 2;

    private static readonly TimeSpan BetweenLooksAtSound = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan LongWithoutSound = TimeSpan.FromMinutes(1);

    private bool isFullScreen;
    private bool isDisposed;

    /// <param name="assets">The folder with pictures and sounds; without it the stage is plain and silent.</param>
    /// <param name="data">The player's own folder: log, preferences, saves.</param>
    public GameHost(string? assets, string data, Clipboard? clipboard = null)
    {
        DataFolder = data;
        Log = new(Path.Combine(data, "game.log"));
        Preferences = new(Path.Combine(data, "preferences.json"), Log.Write);
        Stage = new(new()
        {
            Pictures = new(assets is null ? null : Path.Combine(assets, "pictures"), Log.Write),
            Sounds = new(assets is null ? null : Path.Combine(assets, "sounds"), Log.Write),
            Music = new(assets is null ? null : Path.Combine(assets, "music"), Log.Write),
            Clipboard = clipboard ?? new(),
        });
        isFullScreen = Preferences.Get("full-screen", false);
        Stage.Routines.Start(KeepPreferences());
    }

    public string DataFolder { get; }

    public LogFile Log { get; }

    public Preferences Preferences { get; }

    public Stage Stage { get; }

    /// <summary>Remembered from run to run.</summary>
    public bool IsFullScreen
    {
        get => isFullScreen;
        set
        {
            if (isFullScreen == value)
                return;
            isFullScreen = value;
            Preferences.Set("full-screen", value);
            FullScreenChanged?.Invoke();
        }
    }

    /// <summary>Whether the first picture is on screen.</summary>
    public bool IsSeen { get; private set; }

    /// <summary>The first picture is on screen: the time for all that it did not need.</summary>
    public event Action? Seen;

    /// <summary>The window is about to close: the game saves what is to be saved, or cancels it and says why.</summary>
    public event CancelEventHandler? Closing;

    /// <summary>The player is back from other windows.</summary>
    public event Action? Returned;

    /// <summary>The player has turned to other windows. Where a machine shuts down, this may be the last that we hear.</summary>
    public event Action? Left;

    public event Action? FullScreenChanged;

    public event Action? QuitAsked;

    /// <summary>Closes the window as its own button does.</summary>
    public void Quit() => QuitAsked?.Invoke();

    /// <summary>Called by the window each time that it comes to the front again.</summary>
    public void TellReturned() => Returned?.Invoke();

    /// <summary>Called by the window each time that another one comes before it.</summary>
    public void TellLeft() => Left?.Invoke();

    /// <summary>Called by the window, once.</summary>
    public void TellSeen()
    {
        IsSeen = true;
        _ = KeepSound();
        Seen?.Invoke();
    }

    /// <summary>Called by the window when somebody wants to close it. Answers no when it has to stay open.</summary>
    public bool Close()
    {
        var wish = new CancelEventArgs();
        Closing?.Invoke(this, wish);
        Preferences.Save();
        return !wish.Cancel;
    }

    public void Dispose()
    {
        isDisposed = true;
        Log.Dispose();
    }

    /// <summary>While nobody can hear it, the music waits. MonoGame looks for a card only once, and is not asked before there is one.</summary>
    private async Task KeepSound()
    {
        var sounds = Stage.Services.Sounds;
        if (!sounds.HasSounds)
            return;

        // Linux complains in the terminal each time, and so it is asked ever more rarely.
        for (var pause = BetweenLooksAtSound; !await Task.Run(SoundCard.IsAnywhere); pause *= pause < LongWithoutSound ? 2 : 1)
        {
            if (isDisposed)
                return;

            if (pause == BetweenLooksAtSound)
                Log.Write("There is no sound card yet.");

            await Task.Delay(pause);
        }

        if (!await sounds.Load())
            return;

        while (!isDisposed)
        {
            Stage.Services.Music.IsReady = SoundCard.IsThere();
            await Task.Delay(BetweenLooksAtSound);
        }
    }

    private IEnumerable<float> KeepPreferences()
    {
        while (true)
        {
            yield return SecondsBetweenSaves;
            Preferences.Save();
        }
    }
}
