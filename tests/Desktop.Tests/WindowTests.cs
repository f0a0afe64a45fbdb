/*
 * Starts the built program as a process of its own, has it play the steps given on its command
 * line, and judges it by what it leaves behind. Play runs the process to its end and checks exit
 * code and log; only then does LookAt read the pictures it took. The test class is created anew
 * for each test, so each has its own data folder, which Dispose deletes.
 */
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
        var picture = Path.Combine(folder, "picture.png");
        await Play("--press", "Settings", "--after", "0.5", "--screenshot", picture);
        LookAt(picture);
    }

    /// <summary>The pictures stay, for whoever wants to see how a newcomer fares today.</summary>
    [Fact]
    public async Task TheFirstMinutesCanBePlayed()
    {
        var album = Directory.CreateDirectory(Path.Combine(FindProject(), "screenshots")).FullName;
        string[] pictures = [.. new[] { "1-title", "2-stranger", "3-evening", "4-yard", "5-leap" }.Select(name => Path.Combine(album, name + ".png"))];
        // Pictures of an earlier run are removed first, or a run that takes none could pass on the
        // old ones.
        Array.ForEach(pictures, File.Delete);
        await Play(
            "--after", "1.5", "--screenshot", pictures[0],
            "--press", "New life", "--screenshot", pictures[1],
            "--press", "This door", "--press", "talent-1", "--press", "Set out", "--screenshot", pictures[2],
            "--key", "Enter", "--press", "“I’d better.” (A short lesson)", "--screenshot", pictures[3],
            "--key", "Enter", "--key", "Enter", "--key", "Enter", "--press", "mid-left", "--screenshot", pictures[4]);
        Array.ForEach(pictures, LookAt);
        Assert.True(File.Exists(Path.Combine(folder, "saves", "world.save")));
    }

    private static string FindProject()
    {
        var place = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the output folder until the solution file is found; at the root of the disk
        // the output folder itself is taken.
        while (place is not null && !File.Exists(Path.Combine(place.FullName, "Mistvale.slnx")))
            place = place.Parent;

        return place?.FullName ?? AppContext.BaseDirectory;
    }

    private static void LookAt(string picture)
    {
        var shown = ImageResult.FromMemory(File.ReadAllBytes(picture), ColorComponents.RedGreenBlueAlpha);
        // Has to match the --size that Play hands to the program.
        Assert.Equal((1280, 720), (shown.Width, shown.Height));
        // Four bytes make one pixel, read as one number, so this counts different colours.
        Assert.True(shown.Data.Chunk(4).Select(pixel => BitConverter.ToInt32(pixel)).Distinct().Count() > 50, "The window is all but empty.");
    }

    private async Task Play(params string[] steps)
    {
        Assert.SkipWhen(OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null, "There is no screen to open a window on.");
        var program = Path.Combine(AppContext.BaseDirectory, "Mistvale.dll");
        using var game = Process.Start("dotnet", [program, "--data", folder, "--size", "1280x720", .. steps]);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(TestContext.Current.CancellationToken);
        patience.CancelAfter(TimeSpan.FromMinutes(2));
        // Cancelling ends only the waiting, so the process and its children are killed here.
        // Declared after the game, the registration is disposed before it.
        await using var _ = patience.Token.Register(() => game.Kill(entireProcessTree: true));
        await game.WaitForExitAsync(patience.Token);

        Assert.Equal(0, game.ExitCode);
        Assert.DoesNotContain("Exception", await File.ReadAllTextAsync(Path.Combine(folder, "game.log"), patience.Token), StringComparison.Ordinal);
    }
}
