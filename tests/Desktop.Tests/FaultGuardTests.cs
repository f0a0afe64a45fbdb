/*
 * Checks how FaultGuard deals with an action that throws: the first fault is caught and becomes a
 * page with a report and a way to quit, a second one passes through to the caller. A real GameHost
 * runs on a temporary folder, and a StageDriver reads and presses what its stage shows.
 */
using Mistvale.Desktop;

namespace Mistvale.Tests;

public sealed class FaultGuardTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-desktop-").FullName;
    private readonly GameHost host;

    public FaultGuardTests() => host = new(null, folder);

    public void Dispose()
    {
        // The host works on this folder, so it is closed before the folder goes.
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFaultEndsInAPageThatCanBeRead()
    {
        var guard = new FaultGuard(host);
        var player = new StageDriver(host.Stage);
        host.Stage.Scene = new Button("Train");
        host.Stage.Panels.Show(new Panel { Title = "Companions" });
        var quit = 0;
        // Counted, not just flagged, so that one press asking twice would fail.
        host.QuitAsked += () => quit++;

        guard.Run(() => throw new InvalidOperationException("The ferryman [b]left."));
        player.Wait(1);

        Assert.True(guard.HasStruck);
        Assert.True(player.Shows(host.Log.Path));
        Assert.False(player.Shows("Companions"));
        Assert.Contains("The ferryman [b]left.", File.ReadAllText(host.Log.Path), StringComparison.Ordinal);
        player.Press("Copy the report");
        Assert.Contains("InvalidOperationException", host.Stage.Services.Clipboard.Text, StringComparison.Ordinal);
        player.Press("Quit");
        Assert.Equal(1, quit);

        // A page that is itself at fault must not go on forever.
        Assert.Throws<TimeoutException>(() => guard.Run(() => throw new TimeoutException()));
    }
}
