using System.Runtime.InteropServices;

namespace Mistvale.Engine;

/// <summary>What lies outside the runtime's own memory, as a picture does while it is read.</summary>
internal static partial class NativeMemory
{
    /// <summary>
    /// Gives back to the system what nobody needs any more. Left to itself, the C library of most Linux machines keeps it
    /// for each thread that ever read a picture, hundreds of megabytes in an evening.
    /// </summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = Trim(0);
        }
        catch (Exception fault) when (fault is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other C libraries have no such habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);
}
