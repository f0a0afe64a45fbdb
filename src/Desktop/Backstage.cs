using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>All that stands behind the window. It is made ready while the window opens, as neither needs the other until the first picture.</summary>
internal sealed class Backstage : IDisposable
{
    /// <param name="begin">Sets the first scene.</param>
    public Backstage(GameHost host, LaunchOptions options, Action begin)
    {
        Host = host;
        Faults = new(host);
        Rehearsal = new(host.Stage.Services.Pictures);
        Size = WindowSize.Known(options, host.Preferences);
        if (Size is { } known)
            host.Stage.Resize(known.Width, known.Height);
        Setting = Task.Run(() => Faults.Run(() =>
        {
            begin();
            Rehearsal.Of(host.Stage);
        }));
    }

    public GameHost Host { get; }

    public FaultGuard Faults { get; }

    /// <summary>The size of the window, unless only the screen can tell.</summary>
    public WindowSize? Size { get; }

    /// <summary>Has asked for all that the first picture shows.</summary>
    public WindowlessPainter Rehearsal { get; }

    /// <summary>The first scene is being set; the stage belongs to it until it is done.</summary>
    public Task Setting { get; }

    public void Dispose() => Host.Dispose();
}
