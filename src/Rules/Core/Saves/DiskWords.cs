using Mistvale.Texts;

namespace Mistvale.Core;

/// <summary>What a fault of the disk means to a player.</summary>
public static class DiskWords
{
    // Errors of Linux and macOS, then the same of Windows.
    private static readonly int[] FullDisk = [28, 69, 122, 39, 112];
    private const int ReadOnlyDisk = 30;

    public static string Of(Exception fault) => fault switch
    {
        IOException when SaveFolder.IsHeld(fault) => DiskTexts.Held,
        UnauthorizedAccessException => DiskTexts.NotAllowed,
        IOException { HResult: ReadOnlyDisk } => DiskTexts.NotAllowed,
        IOException when FullDisk.Contains(fault.HResult & 0xFFFF) => DiskTexts.Full,
        _ => fault.Message,
    };
}
