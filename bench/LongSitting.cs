/*
 * Plays one long game in a single window and saves a picture of each place and page it comes to.
 * The whole sitting runs inside LoadContent, which draws through the player's Shown callback and
 * then closes the window. At each place the hero is looked at, goes home, and opens the next pages
 * from the queue. LookAt saves the picture and counts those with too few colours, and that count
 * decides what Run returns.
 */
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Mistvale.Core;
using Mistvale.Hand;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>
/// One window, never closed: walks through twenty places and opens every page on the way. Writes down what one sees of each,
/// says what could not be seen, and what memory it all takes.
/// </summary>
internal sealed class LongSitting : Game
{
    private const int Places = 20;
    private const int PagesPerPlace = 2;
    private const float FrameSeconds = 1 / 30f;

    // Nobody watches the hero walk.
    private const int FramesPerPicture = 6;

    // An empty sheet has hardly more than its paper and the letters on it.
    private const int FewestColours = 4000;

    private readonly GraphicsDeviceManager graphics;
    private readonly string folder;
    /// <summary>
    /// Pages of the title and of a new hero are left out, since they would leave the life that this
    /// sitting walks through. The others keep the order of the gallery.
    /// </summary>
    private readonly Queue<GalleryPage> pages = new(GalleryPage.All.Where(page => !page.Name.StartsWith("title", StringComparison.Ordinal) && !page.Name.StartsWith("new-hero", StringComparison.Ordinal)));
    /// <summary>
    /// Used again for every picture. Its size has to match the back buffer set in the constructor,
    /// and the texture in LookAt.
    /// </summary>
    private readonly Color[] pixels = new Color[1280 * 720];
    private int frame;
    private int seen;
    private int empty;

    private LongSitting(string folder)
    {
        this.folder = folder;
        graphics = new(this) { PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720, PreferredDepthStencilFormat = DepthFormat.None };
    }

    /// <summary>
    /// Returns 0 if no picture was all but empty, otherwise 1. The window runs synchronously, so
    /// the count is complete by then.
    /// </summary>
    public static int Run(string folder)
    {
        using var window = new LongSitting(Directory.CreateDirectory(folder).FullName);
        window.Run(GameRunBehavior.Synchronous);
        return window.empty == 0 ? 0 : 1;
    }

    protected override void LoadContent()
    {
        var data = Directory.CreateTempSubdirectory("mistvale-sitting").FullName;
        // The life must be written to the folder before the sitting is opened on it, for Continue
        // takes it up from there.
        SampleLife.Write(data, 90, PlaceIds.Duckford, 10);
        using var sitting = new Sitting(data, TimeProvider.System, FrameSeconds, AssetFolder.Path);
        var (player, pictures) = (sitting.Player, sitting.Player.Stage.Services.Pictures);
        using var painter = new WindowPainter(GraphicsDevice, pictures);
        player.Shown = () =>
        {
            // Draws frames 0, 6, 12 and so on, and also every frame while pictures are still being
            // loaded. Then it sleeps for a frame as well, which gives the loading real time to get
            // on.
            if (frame++ % FramesPerPicture != 0 && !pictures.IsBusy)
                return;

            GraphicsDevice.Clear(Palette.MapPaper);
            painter.Draw(player.Stage);
            GraphicsDevice.Present();
            if (pictures.IsBusy)
                Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds));
        };
        sitting.Continue();
        TellMemory("at the start");
        var home = new WayHome(sitting, RandomSource.From(1), _ => { }) { Patience = 0 };

        // Whoever draws ambushes on the way has no part in this.
        if (sitting.Life!.Events.CompanyTask is { } company)
            sitting.Life.Events.RemoveEvent(company);

        // Only places whose required level the hero has reached, and at most twenty of them.
        foreach (var place in sitting.Life.Map.Places.Where(place => place.RequiredLevel <= sitting.Life.Hero.Level).Take(Places))
        {
            home.Go();
            new WayThere(sitting).Go(place.Id);
            // Two seconds are some 60 frames of 1/30 second, enough for several to be drawn before
            // the picture is taken.
            player.Wait(2);
            LookAt(place.Id);
            // The pages are opened from home, so the hero goes back before the first of them.
            home.Go();
            for (var i = 0; i < PagesPerPlace && pages.TryDequeue(out var page); i++)
            {
                Open(page, sitting);
                LookAt(page.Name);
                sitting.Player.Stage.Panels.CloseAll();
            }
        }

        TellMemory("at the end");
        Console.WriteLine($"{seen} places and pages in one sitting, {empty} of them empty");
        Exit();
    }

    /// <summary>A list may have become shorter on the way; the page is there all the same.</summary>
    private static void Open(GalleryPage page, Sitting sitting)
    {
        // First on an empty list throws this exception, for example where no job is left. The page
        // is named, and what is on the screen is still waited for and looked at. Other exceptions
        // end the sitting.
        try
        {
            page.Open(sitting.Game, sitting.Player.Wait);
        }
        catch (InvalidOperationException fault)
        {
            Console.WriteLine($"{page.Name}: {fault.Message}");
        }

        sitting.Player.Wait(page.Seconds);
    }

    private void LookAt(string name)
    {
        GraphicsDevice.GetBackBufferData(pixels);
        // Counts different colours, not painted pixels. A picture below the limit is reported but
        // saved all the same, so that one can look at it.
        var colours = pixels.Distinct().Count();
        if (colours < FewestColours)
        {
            empty++;
            Console.WriteLine($"{name} is all but empty: {colours} colours");
        }

        using var picture = new Texture2D(GraphicsDevice, 1280, 720);
        picture.SetData(pixels);
        // The number goes up here, so the first file begins with 01, and the names sort in the
        // order of the walk.
        using var file = File.Create(Path.Combine(folder, $"{++seen:00}-{name}.png"));
        picture.SaveAsPng(file, 1280, 720);
        if (seen % 10 == 0)
            TellMemory($"after {seen}");
    }

    private static void TellMemory(string when)
    {
        using var self = Process.GetCurrentProcess();
        // Collects the garbage first, so that only what is still held gets counted. Shifting by 20
        // turns bytes into megabytes.
        var own = GC.GetTotalMemory(forceFullCollection: true) >> 20;
        Console.WriteLine($"{when}: {self.WorkingSet64 >> 20} MB, of which {own} MB are the game's own, with {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} MB of room");
    }

    protected override void Dispose(bool disposing)
    {
        graphics.Dispose();
        base.Dispose(disposing);
    }
}
