using System.Runtime.InteropServices;

namespace Mistvale.Engine;

/// <summary>What lies outside the runtime's own memory, as a picture does while it is read.</summary>
internal static partial class NativeMemory
{
    // Smaller pieces come and go with every frame, and are worth keeping.
    private const int LargeBytes = 1 << 20;

    private const int MapFrom = -3;

    /// <summary>
    /// Large pieces go back to the system as soon as nobody needs them. Left to itself, the C library of most Linux machines
    /// keeps them for each thread that ever read a picture, hundreds of megabytes in an evening.
    /// </summary>
    public static void GiveBackLargePieces()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetOption(MapFrom, LargeBytes);
        }
        catch (Exception fault) when (fault is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other C libraries have no such habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
