using System.Diagnostics;
using Mistvale.Core;

namespace Mistvale.Bench;

/// <summary>How long until the title can be seen, against a window with nothing in it.</summary>
internal static class StartBenchmark
{
    private const int Rounds = 10;
    private const double MostTimes = 1.1;

    public static int Run()
    {
        var project = Path.GetDirectoryName(AssetFolder.Path)!;
        Process.Start("dotnet", ["publish", Path.Combine(project, "src", "Desktop"), "-p:PublishProfile=Play", "-v", "q"]).WaitForExit();
        var data = Directory.CreateTempSubdirectory("mistvale-bench").FullName;
        var bare = new List<double>();
        var game = new List<double>();
        // By turns, and the fastest of each counts: whatever else the machine does can only add to it.
        for (var round = 0; round < Rounds; round++)
        {
            bare.Add(Measure(Path.Combine(AppContext.BaseDirectory, "Mistvale.Bench"), BareWindow.Argument));
            game.Add(Measure(Path.Combine(project, "build", "game", "Mistvale"), "--data", data, "--size", "1280x720", "--report", "start"));
        }

        Directory.Delete(data, recursive: true);
        var (least, title) = (bare.Min(), game.Min());
        Console.WriteLine($"bare window {least:0} ms, title {title:0} ms: {title / least:0.00} times (at most {MostTimes})");
        return title <= MostTimes * least ? 0 : 1;
    }

    private static double Measure(string program, params string[] arguments)
    {
        var start = DateTime.UtcNow;
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        var shown = long.Parse(process.StandardOutput.ReadLine() ?? "0");
        process.WaitForExit();
        return new TimeSpan(shown - start.Ticks).TotalMilliseconds;
    }
}
