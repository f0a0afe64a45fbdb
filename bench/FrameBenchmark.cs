/*
 * Runs a real window through phases told apart by the frame counter: 200 frames to warm up, 300
 * timed over the crowded scene, at least 400 for the valley to settle, and 60 whose allocations
 * are counted. Measure writes a sample life, runs the game and asks Report for the verdict; Draw
 * drives both the stage and the phases. Report reads the lists and the counter after the run, and
 * the painter must not be disposed before that.
 */
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Mistvale.Core;
using Mistvale.Player;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>What a frame costs with a panel and a long list open above a large picture, and what the valley allocates while nothing moves in it.</summary>
internal sealed class FrameBenchmark : Game
{
    private const int WarmUp = 200;
    private const int Frames = 300;
    /// <summary>
    /// At a sixtieth of a second for each frame this is the one second at rest that Report speaks
    /// of.
    /// </summary>
    private const int FramesOfRest = 60;
    private const int LeastQuiet = 400;
    private const double SecondsToSettle = 4;
    private const double MostMilliseconds = 2;
    private const double MostKilobytes = 10;

    private readonly GraphicsDeviceManager graphics;
    private readonly GameHost host;
    private readonly List<double> updates = new(Frames);
    private readonly List<double> draws = new(Frames);
    private WindowPainter? painter;
    private int frame;
    /// <summary>
    /// First the total at the start of the rest, then, on the last frame, the difference.
    /// </summary>
    private long allocated;
    private long restedSince;

    private FrameBenchmark(GameHost host)
    {
        this.host = host;
        // Neither the screen's refresh nor a fixed step holds the frames back, so they follow each
        // other as fast as they can.
        graphics = new(this) { PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720, SynchronizeWithVerticalRetrace = false };
        IsFixedTimeStep = false;
    }

    public static int Measure()
    {
        var data = Directory.CreateTempSubdirectory("mistvale-bench").FullName;
        // Has to be written before the host opens the folder: RestInTheValley later continues this
        // life.
        SampleLife.Write(data, 30, PlaceIds.Duckford, 6);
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
        // Frame 500: the timed part is over, and the panel makes way for the valley.
        if (frame == WarmUp + Frames)
            RestInTheValley();
        if (frame == WarmUp + Frames + LeastQuiet)
        {
            // The valley comes up first: its pictures, the hour's mist, the first words.
            if (host.Stage.Services.Pictures.IsBusy || Stopwatch.GetElapsedTime(restedSince).TotalSeconds < SecondsToSettle)
                frame--;

            // While the valley is unsettled, the decrement above cancels the increment below: the
            // counter stays at 900, and this start value is taken anew on the next frame. The last
            // one taken is the one that counts.
            allocated = GC.GetTotalAllocatedBytes(precise: true);
        }

        var start = Stopwatch.GetTimestamp();
        host.Stage.Advance(1 / 60f);
        var middle = Stopwatch.GetTimestamp();
        GraphicsDevice.Clear(Palette.MapPaper);
        painter!.Draw(host.Stage);
        if (frame is >= WarmUp and < WarmUp + Frames)
        {
            // Updating and drawing are timed apart; the second time covers giving the commands on
            // this thread, not the work of the graphics card.
            updates.Add(Stopwatch.GetElapsedTime(start, middle).TotalMilliseconds);
            draws.Add(Stopwatch.GetElapsedTime(middle).TotalMilliseconds);
        }

        if (++frame < WarmUp + Frames + LeastQuiet + FramesOfRest)
            return;

        allocated = GC.GetTotalAllocatedBytes(precise: true) - allocated;
        Exit();
    }

    private void RestInTheValley()
    {
        host.Stage.Panels.CloseAll();
        new MistvaleGame(host).Continue();
        restedSince = Stopwatch.GetTimestamp();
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
        // Update and draw share one limit, and memory has its own; exceeding either gives 1.
        return update + draw <= MostMilliseconds && kilobytes <= MostKilobytes ? 0 : 1;
    }

    /// <summary>
    /// With 300 values this is the one at index 150 in rising order.
    /// </summary>
    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
