using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Mistvale.Engine;

/// <summary>What the game has needed for a while, and doesn't any more.</summary>
internal static partial class SpareMemory
{
    private static readonly TimeSpan BetweenSweeps = TimeSpan.FromMinutes(2);

    private static long lastSweep = Stopwatch.GetTimestamp();

    /// <summary>
    /// Gives back to the system what nobody needs any more. Left to itself, the C library of most Linux machines keeps it
    /// for each thread that ever read a picture, hundreds of megabytes in an evening.
    /// </summary>
    public static void GiveBack()
    {
        Sweep();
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

    /// <summary>The runtime would keep ten times what the game holds, as long as the machine has it to spare. A new land hides the moment that this takes.</summary>
    private static void Sweep()
    {
        if (Stopwatch.GetElapsedTime(lastSweep) < BetweenSweeps)
            return;

        lastSweep = Stopwatch.GetTimestamp();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);
}
