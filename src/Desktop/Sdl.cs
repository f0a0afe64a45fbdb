/*
 * Binds a few SDL2 functions for clipboard text, a message box, event watches and the window's
 * size and state. The static constructor registers Find before any import is called, so the bare
 * library name resolves to whichever file the platform has. Clipboard text comes out as a raw
 * pointer, which the caller reads and then gives to Free.
 */
using System.Reflection;
using System.Runtime.InteropServices;

namespace Mistvale.Desktop;

/// <summary>The few things of the window library that MonoGame keeps to itself.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = "SDL2";
    private const uint Maximised = 0x80;

    /// <summary>
    /// An assembly takes one resolver only; registering a second throws.
    /// </summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Find);

    /// <summary>
    /// Stays a pointer because a marshalled string would lose the address that Free needs.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    public static partial nint GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    public static partial void Free(nint memory);

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessageBox(uint kind, string title, string message, nint window);

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, Mouse.Event*, int> watch, nint data);

    /// <summary>
    /// SDL removes a watch only if both the function and the data match those it was added with.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, Mouse.Event*, int> watch, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static partial void SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void MaximiseWindow(nint window);

    /// <summary>
    /// The flags are bits of one number: 0x84 &amp; 0x80 is 0x80, so true; 0x04 gives 0.
    /// </summary>
    public static bool IsMaximised(nint window) => (GetWindowFlags(window) & Maximised) != 0;

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetWindowFlags(nint window);

    private static nint Find(string name, Assembly assembly, DllImportSearchPath? search)
    {
        // Zero sends other libraries back to the runtime's ordinary search.
        if (name != Library)
            return 0;
        foreach (var file in new[] { "SDL2.dll", "libSDL2-2.0.so.0", "libSDL2-2.0.0.dylib", "libSDL2.dylib" })
        {
            if (NativeLibrary.TryLoad(file, assembly, search, out var handle))
                return handle;
        }

        return 0;
    }
}
