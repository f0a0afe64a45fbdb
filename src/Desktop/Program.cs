using Mistvale.Core;
using Mistvale.Engine;
using Mistvale.Screens;

namespace Mistvale.Desktop;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (LaunchOptions.Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(LaunchOptions.Usage);
            return 2;
        }

        using var host = new GameHost(AssetFolder.Path, options.DataFolder, new SystemClipboard());
        // The largest picture takes the longest to read: it is begun before anything asks for it.
        host.Stage.Services.Pictures.Prepare(TitleScreen.Valley);
        return Launcher.Run(host, options, () => new MistvaleGame(host).ShowTitle());
    }
}
