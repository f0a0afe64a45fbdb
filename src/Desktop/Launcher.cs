using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>Opens the window and sees to it that no fault ends the program without a word.</summary>
internal static class Launcher
{
    /// <param name="begin">Sets the first scene; runs when the window is there.</param>
    public static int Run(GameHost host, LaunchOptions options, Action begin)
    {
        try
        {
            using var window = new GameScreen(host, options, begin);
            window.Run();
            return window.Failed ? 1 : 0;
        }
        catch (Exception fault)
        {
            host.Log.Write(fault.ToString());
            var message = $"Mistvale could not open its window: {fault.Message}\nMore is written in {host.Log.Path}";
            Console.Error.WriteLine(message);
            MessageBox.Show("Mistvale", message);
            return 1;
        }
    }
}
