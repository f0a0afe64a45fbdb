using System.Diagnostics;
using Microsoft.Xna.Framework;
using Mistvale.Core;

namespace Mistvale.Bench;

/// <summary>What a frame costs with a panel and a long list open above a large picture, and what standing still allocates.</summary>
internal sealed class FrameBenchmark : Game
{
    private const int WarmUp = 200;
    private const int Frames = 300;
    private const double MostMilliseconds = 2;
    private const double MostKilobytes = 10;

    private readonly GraphicsDeviceManager graphics;
    private readonly GameHost host;
    private readonly List<double> updates = new(Frames);
    private readonly List<double> draws = new(Frames);
    private WindowPainter? painter;
    private int frame;
    private long allocated;

    private FrameBenchmark(GameHost host)
    {
        this.host = host;
        graphics = new(this) { PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720, SynchronizeWithVerticalRetrace = false };
        IsFixedTimeStep = false;
    }

    public static int Measure()
    {
        var data = Directory.CreateTempSubdirectory("mistvale-bench").FullName;
        using var host = new GameHost(AssetFolder.Path, data);
        using var game = new FrameBenchmark(host);
        game.Run(GameRunBehavior.Synchronous);
        return game.Report();
    }

    protected override void LoadContent()
    {
        painter = new(GraphicsDevice, host.Stage.Services.Pictures);
        host.Stage.Scene = new CrowdedScene();
        host.Stage.Panels.Show(CrowdedScene.MakePanel());
    }

    protected override void Draw(GameTime time)
    {
        if (frame == WarmUp)
            allocated = GC.GetTotalAllocatedBytes(precise: true);
        if (frame == WarmUp + 60)
            allocated = GC.GetTotalAllocatedBytes(precise: true) - allocated;
        var start = Stopwatch.GetTimestamp();
        host.Stage.Advance(1 / 60f);
        var middle = Stopwatch.GetTimestamp();
        GraphicsDevice.Clear(Palette.MapPaper);
        painter!.Draw(host.Stage);
        if (frame >= WarmUp + 60)
        {
            updates.Add(Stopwatch.GetElapsedTime(start, middle).TotalMilliseconds);
            draws.Add(Stopwatch.GetElapsedTime(middle).TotalMilliseconds);
        }

        if (++frame >= WarmUp + 60 + Frames)
            Exit();
    }

    protected override void Dispose(bool disposing)
    {
        painter?.Dispose();
        graphics.Dispose();
        base.Dispose(disposing);
    }

    private int Report()
    {
        var (update, draw) = (Median(updates), Median(draws));
        var kilobytes = allocated / 1024.0;
        Console.WriteLine($"update {update:0.00} ms, draw calls {draw:0.00} ms ({painter!.DeviceCalls} of them): {update + draw:0.00} ms (at most {MostMilliseconds})");
        Console.WriteLine($"a second at rest allocates {kilobytes:0.0} KB (at most {MostKilobytes})");
        return update + draw <= MostMilliseconds && kilobytes <= MostKilobytes ? 0 : 1;
    }

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
