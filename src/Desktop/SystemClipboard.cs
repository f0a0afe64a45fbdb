/*
 * Reads and writes the system clipboard through Sdl, copying SDL's buffer into a managed string
 * and freeing it even if the conversion throws.
 */
using System.Runtime.InteropServices;
using Mistvale.Engine;

namespace Mistvale.Desktop;

/// <summary>The clipboard that all programs share.</summary>
internal sealed class SystemClipboard : Clipboard
{
    public override string Text
    {
        get
        {
            var text = Sdl.GetClipboardText();
            try
            {
                // A null pointer becomes empty text.
                return Marshal.PtrToStringUTF8(text) ?? "";
            }
            finally
            {
                Sdl.Free(text);
            }
        }
        set => _ = Sdl.SetClipboardText(value);
    }
}
