using Mistvale.Texts;

namespace Mistvale.Core;

/// <summary>Writes a line and reads it back, so that a player hears before he begins when nothing can be kept.</summary>
public static class StorageProbe
{
    private const string Line = "Dry boots, and a lit road.";

    /// <summary>Why nothing can be saved in this folder; none when it can.</summary>
    public static string? Try(string folder)
    {
        var file = Path.Combine(folder, "probe.txt");
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllText(file, Line);
            var read = File.ReadAllText(file);
            File.Delete(file);
            return read == Line ? null : DiskTexts.ReadsOtherwise;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return DiskWords.Of(fault);
        }
    }
}
