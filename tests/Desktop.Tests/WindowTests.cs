using System.Diagnostics;
using StbImageSharp;

namespace Mistvale.Tests;

public sealed class WindowTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-window-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task TheGameOpensPlaysAndCloses()
    {
        Assert.SkipWhen(OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null, "There is no screen to open a window on.");
        var picture = Path.Combine(folder, "picture.png");
        var program = Path.Combine(AppContext.BaseDirectory, "Mistvale.dll");
        using var game = Process.Start("dotnet", [program, "--data", folder, "--size", "1280x720", "--press", "Settings", "--screenshot", picture, "--after", "0.5"]);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(TestContext.Current.CancellationToken);
        patience.CancelAfter(TimeSpan.FromMinutes(1));
        await using var _ = patience.Token.Register(() => game.Kill(entireProcessTree: true));
        await game.WaitForExitAsync(patience.Token);

        Assert.Equal(0, game.ExitCode);
        Assert.DoesNotContain("Exception", await File.ReadAllTextAsync(Path.Combine(folder, "game.log"), patience.Token), StringComparison.Ordinal);
        var shown = ImageResult.FromMemory(await File.ReadAllBytesAsync(picture, patience.Token), ColorComponents.RedGreenBlueAlpha);
        Assert.Equal((1280, 720), (shown.Width, shown.Height));
        Assert.True(shown.Data.Chunk(4).Select(pixel => BitConverter.ToInt32(pixel)).Distinct().Count() > 50, "The window is all but empty.");
    }
}
