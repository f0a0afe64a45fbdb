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
        return Launcher.Run(host, options, () => new MistvaleGame(host).ShowTitle());
    }
}
