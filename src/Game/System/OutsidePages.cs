using System.ComponentModel;
using System.Diagnostics;
using Mistvale.Texts;

namespace Mistvale.Screens;

/// <summary>Opens a page of the makers in the player's browser: fixed addresses of this build, nothing else.</summary>
public static class OutsidePages
{
    public static void Open(string address, TipLayout tips)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme != Uri.UriSchemeHttps)
        {
            tips.ShowTip(AccountTexts.NoPage);
            return;
        }

        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception fault) when (fault is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            tips.ShowTip(string.Format(AccountTexts.NoBrowser, page.AbsoluteUri));
        }
    }
}
