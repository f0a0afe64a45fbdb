using System.Runtime.InteropServices;

namespace Mistvale.Engine;

/// <summary>What headphones take with them when they are switched off, and what MonoGame would never look for again.</summary>
internal static unsafe partial class SoundCard
{
    private const string Library = "openal";
    private const int Connected = 0x313;

    /// <summary>Whether there is one to begin with.</summary>
    public static bool IsAnywhere()
    {
        try
        {
            var device = Open(0);
            return device != 0 && Close(device) != 0;
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            return true;
        }
    }

    /// <summary>Whether it can be heard. One that has gone is replaced by whichever there is now.</summary>
    public static bool IsThere()
    {
        try
        {
            var device = DeviceOf(CurrentContext());
            var isConnected = 1;
            GetIntegers(device, Connected, 1, &isConnected);
            return isConnected != 0 || Reopen(device);
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            return true;
        }
    }

    private static bool Reopen(nint device)
    {
        var reopen = (delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)FindFunction(device, "alcReopenDeviceSOFT");
        return reopen is not null && reopen(device, 0, 0) != 0;
    }

    [LibraryImport(Library, EntryPoint = "alcOpenDevice")]
    private static partial nint Open(nint name);

    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    private static partial byte Close(nint device);

    [LibraryImport(Library, EntryPoint = "alcGetCurrentContext")]
    private static partial nint CurrentContext();

    [LibraryImport(Library, EntryPoint = "alcGetContextsDevice")]
    private static partial nint DeviceOf(nint context);

    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    private static partial void GetIntegers(nint device, int what, int count, int* answer);

    [LibraryImport(Library, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindFunction(nint device, string name);
}
