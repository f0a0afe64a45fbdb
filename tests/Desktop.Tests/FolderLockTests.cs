using Mistvale.Desktop;

namespace Mistvale.Tests;

public sealed class FolderLockTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-lock-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task ASecondWindowWaitsForTheFirstToCloseAndNoLonger()
    {
        var first = FolderLock.Take(folder, TimeSpan.Zero);
        Assert.NotNull(first);
        Assert.Null(FolderLock.Take(folder, TimeSpan.FromMilliseconds(200)));

        var second = Task.Run(() => FolderLock.Take(folder, TimeSpan.FromSeconds(20)));
        first.Dispose();
        using var taken = await second;
        Assert.NotNull(taken);
    }

    /// <summary>A window that was shrunk to nothing and closed would never be found again.</summary>
    [Fact]
    public void AWindowComesBackLargeEnoughToRead()
    {
        var preferences = new Preferences();
        new WindowSize(60, 900).Remember(preferences);
        Assert.Equal(new WindowSize(640, 900), WindowSize.Known(LaunchOptions.Parse([])!, preferences));
    }

    /// <summary>It was left on a desk with a large screen, and opens on a small one.</summary>
    [Fact]
    public void AWindowReachesBeyondNoScreen()
    {
        var (desk, lap) = (new WindowSize(3840, 2160), new WindowSize(1366, 768));
        var left = new WindowSize(3072, 1728);
        Assert.Equal((left, new WindowSize(1280, 720)), (WindowSize.OnScreen(desk, left), WindowSize.OnScreen(lap, left)));
    }
}
