namespace Mistvale.Desktop;

/// <summary>
/// Held while the game runs on a data folder, so that no second window saves over the first. The system lets go of
/// it however the program ends.
/// </summary>
internal sealed class FolderLock : IDisposable
{
    private const int PauseMilliseconds = 100;

    private readonly FileStream? file;

    private FolderLock(FileStream? file) => this.file = file;

    /// <summary>None when another window plays here. One that is closing gets so much time to finish its save.</summary>
    public static FolderLock? Take(string folder, TimeSpan patience)
    {
        for (var left = patience; ; left -= TimeSpan.FromMilliseconds(PauseMilliseconds))
        {
            try
            {
                Directory.CreateDirectory(folder);
                return new(File.Open(Path.Combine(folder, "playing.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException fault) when (IsHeld(fault))
            {
                if (left <= TimeSpan.Zero)
                    return null;
                Thread.Sleep(PauseMilliseconds);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // Where nothing can be written, nothing can be overwritten. The title says so.
                return new(null);
            }
        }
    }

    public void Dispose() => file?.Dispose();

    /// <summary>EAGAIN as Linux and macOS number it; a sharing violation on Windows.</summary>
    private static bool IsHeld(IOException fault) => (fault.HResult & 0xFFFF) is 11 or 35 or 32;
}
