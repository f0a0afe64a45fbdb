using System.Runtime.InteropServices;
using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>Begins the game, opens its window, and sees to it that no fault ends the program without a word.</summary>
internal static class Launcher
{
    /// <param name="begin">Sets the first scene.</param>
    public static int Run(GameHost host, LaunchOptions options, Action begin)
    {
        var faults = new FaultGuard(host);
        try
        {
            var size = WindowSize.Known(options, host.Preferences);
            if (size is { } known)
                host.Stage.Resize(known.Width, known.Height);
            // The scene is set while the window opens, which has no need of the stage until then.
            var rehearsal = new WindowlessPainter(host.Stage.Services.Pictures);
            var setting = Task.Run(() => faults.Run(() =>
            {
                begin();
                rehearsal.Of(host.Stage);
            }));
            using var window = new GameScreen(host, options, size, faults, rehearsal, setting);
            // A machine that shuts down, Ctrl+C and a closed terminal close the window like a player does, and so the game is saved.
            using var shutdown = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
            using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
            using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
            window.Run();
            return faults.HasStruck ? 1 : 0;
        }
        catch (Exception fault)
        {
            host.Log.Write(fault.ToString());
            var message = $"Mistvale could not open its window: {fault.Message}\nMore is written in {host.Log.Path}";
            Console.Error.WriteLine(message);
            MessageBox.Show("Mistvale", message);
            return 1;
        }

        void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            host.Quit();
        }
    }
}
