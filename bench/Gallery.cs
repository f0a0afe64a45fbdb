/*
 * Renders the game's pages into PNG files, one for each page and window size. Write starts the
 * game, and LoadContent does the whole job before asking it to exit: for each size it sets up a
 * fresh sample life, host, painter and canvas, then opens the pages in turn. Play lets the stage
 * run for some seconds and waits for pictures; Draw paints the stage onto the canvas. The pages of
 * one size share a game, so what one page changes is there for the next.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Mistvale.Core;
using Mistvale.Player;
using Mistvale.Screens;

namespace Mistvale.Bench;

/// <summary>Opens every page of the game in windows of three shapes and writes down what one sees.</summary>
internal sealed class Gallery : Game
{
    private const float FrameSeconds = 1 / 30f;

    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1920, 1080), (1024, 768)];

    private readonly GraphicsDeviceManager graphics;
    private readonly string folder;
    private readonly IReadOnlyList<string> wanted;

    private Gallery(string folder, IReadOnlyList<string> wanted)
    {
        // The window can be small, because the pages are painted on a canvas of their own size and
        // not on the back buffer.
        graphics = new(this) { PreferredBackBufferWidth = 640, PreferredBackBufferHeight = 360, PreferredDepthStencilFormat = DepthFormat.None, SynchronizeWithVerticalRetrace = false };
        this.folder = folder;
        this.wanted = wanted;
    }

    /// <param name="wanted">Parts of the names of pages, and the width of a window; none: all of them.</param>
    public static int Write(string folder, IReadOnlyList<string> wanted)
    {
        using var gallery = new Gallery(Path.GetFullPath(folder), wanted);
        gallery.Run(GameRunBehavior.Synchronous);
        return 0;
    }

    protected override void LoadContent()
    {
        Directory.CreateDirectory(folder);
        // Parts that are whole numbers choose windows, the others choose pages: "1280" and "map"
        // give pages with "map" in the name, in the first window. A width that is not among
        // Windows gives no pictures.
        var widths = wanted.Where(part => int.TryParse(part, out _)).ToList();
        var names = wanted.Except(widths).ToList();
        foreach (var (width, height) in Windows.Where(window => widths.Count == 0 || widths.Contains($"{window.Width}")))
        {
            var data = Directory.CreateTempSubdirectory("mistvale-gallery").FullName;
            SampleLife.Write(data, 90, World.PlaceIds.Duckford, 10);
            using var host = new GameHost(AssetFolder.Path, data);
            using var painter = new WindowPainter(GraphicsDevice, host.Stage.Services.Pictures);
            var game = new MistvaleGame(host);
            using var canvas = new RenderTarget2D(GraphicsDevice, width, height);
            host.Stage.Resize(width, height);
            foreach (var page in GalleryPage.All.Where(page => names.Count == 0 || names.Any(part => page.Name.Contains(part, StringComparison.OrdinalIgnoreCase))))
            {
                try
                {
                    // The page gets Play as a callback, so it can let time pass between its own
                    // steps while it opens.
                    page.Open(game, seconds => Play(host.Stage, painter, canvas, seconds));
                }
                catch (InvalidOperationException fault)
                {
                    // A page that can't be opened is reported and left out; the others still get
                    // their pictures, and the exit code stays 0.
                    Console.WriteLine($"{page.Name}: {fault.Message}");
                    continue;
                }

                // A tip would hide what it is about.
                host.Stage.Pointer.MoveTo(new(2, 500));
                Play(host.Stage, painter, canvas, page.Seconds);
                using var file = File.Create(Path.Combine(folder, $"{page.Name}-{width}.png"));
                canvas.SaveAsPng(file, width, height);
            }
        }

        Exit();
    }

    /// <summary>Lets the stage live on, and draws it whenever pictures have come.</summary>
    private void Play(Stage stage, WindowPainter painter, RenderTarget2D canvas, float seconds)
    {
        var pictures = stage.Services.Pictures;
        Draw(stage, painter, canvas);
        // Time passes in thirtieths of a second, and about every tenth frame is painted, as the
        // ones between are not kept.
        for (var left = seconds; left > 0; left -= FrameSeconds)
        {
            stage.Advance(FrameSeconds);
            if ((int)(left / FrameSeconds) % 10 == 0)
                Draw(stage, painter, canvas);
            // Pictures load in real time, not in the stage's time: it advances by 0 here, so slow
            // loading does not carry animations further.
            while (pictures.IsBusy)
            {
                Thread.Sleep(5);
                stage.Advance(0);
                Draw(stage, painter, canvas);
            }
        }

        Draw(stage, painter, canvas);
    }

    private void Draw(Stage stage, WindowPainter painter, RenderTarget2D canvas)
    {
        GraphicsDevice.SetRenderTarget(canvas);
        GraphicsDevice.Clear(Palette.MapPaper);
        painter.Draw(stage);
        // The canvas has to be released as the target before SaveAsPng can read it.
        GraphicsDevice.SetRenderTarget(null);
    }

    protected override void Dispose(bool disposing)
    {
        graphics.Dispose();
        base.Dispose(disposing);
    }
}
