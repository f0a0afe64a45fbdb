/*
 * Checks the command line, locks the data folder, and then starts the game through Launcher. Exit
 * code 2 stands for arguments that were not understood, and 1 for a refusal to start or a fault
 * during play.
 */
using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Screens;

namespace Mistvale.Desktop;

internal static class Program
{
    private static readonly TimeSpan PatienceWithClosing = TimeSpan.FromSeconds(3);

    private static int Main(string[] arguments)
    {
        if (arguments is ["--help" or "-h"])
        {
            Console.WriteLine(LaunchOptions.Usage);
            return 0;
        }

        if (LaunchOptions.Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(LaunchOptions.Usage);
            return 2;
        }

        // Held until Main returns, so the lock outlasts the saving that is done when the window
        // closes.
        using var folder = FolderLock.Take(options.DataFolder, PatienceWithClosing);
        if (folder is null)
            return Refuse("Mistvale is open already. Two windows would save over each other, so this one steps back.");

        try
        {
            return Play(options);
        }
        catch (DirectoryNotFoundException missing)
        {
            return Refuse(missing.Message);
        }
    }

    private static int Play(LaunchOptions options)
    {
        // Read before the background task begins, so a DirectoryNotFoundException thrown here
        // reaches the catch in Main as it is. From within the task it would arrive wrapped in an
        // AggregateException.
        var assets = AssetFolder.Path;
        return Launcher.Run(options, () =>
        {
            var host = new GameHost(assets, options.DataFolder, new SystemClipboard());
            // It takes the longest to read of all that the title opens with, and is begun before anything asks for it.
            host.Stage.Services.Pictures.Prepare(TitleScreen.ValleyAfar);
            return new Backstage(host, options, () => Begin(new(host), options));
        });
    }

    private static void Begin(MistvaleGame game, LaunchOptions options)
    {
        if (options.ShowsOffers)
            game.ShowOfferTest();
        else
            game.ShowTitle();
    }

    private static int Refuse(string why)
    {
        Console.Error.WriteLine(why);
        MessageBox.Show("Mistvale", why);
        return 1;
    }
}
