using System.Runtime.InteropServices;

namespace Mistvale.Desktop;

/// <summary>Begins the game, opens its window, and sees to it that no fault ends the program without a word.</summary>
internal static class Launcher
{
    public static int Run(LaunchOptions options, Func<Backstage> prepare)
    {
        var opening = Task.Run(prepare);
        try
        {
            using var window = new GameScreen(options, opening);
            // A machine that shuts down, Ctrl+C and a closed terminal close the window like a player does, and so the game is saved.
            using var shutdown = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
            using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
            using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
            window.Run();
            return opening.Result.Faults.HasStruck ? 1 : 0;
        }
        catch (Exception fault) when (!opening.IsFaulted)
        {
            var log = opening.Result.Host.Log;
            log.Write(fault.ToString());
            var message = $"Mistvale could not open its window: {fault.Message}\nMore is written in {log.Path}";
            Console.Error.WriteLine(message);
            MessageBox.Show("Mistvale", message);
            return 1;
        }
        finally
        {
            if (opening.IsCompletedSuccessfully)
                opening.Result.Dispose();
        }

        void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            opening.Result.Host.Quit();
        }
    }
}
