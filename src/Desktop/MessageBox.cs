namespace Mistvale.Desktop;

/// <summary>The system's own message box, for when there is no window to write in.</summary>
internal static class MessageBox
{
    private const uint Error = 0x10;

    public static void Show(string title, string message)
    {
        // Without a screen there is nobody to close it; what was written to the console must do.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null)
            return;
        try
        {
            _ = Sdl.ShowMessageBox(Error, title, message, 0);
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            Console.Error.WriteLine(fault.Message);
        }
    }
}
