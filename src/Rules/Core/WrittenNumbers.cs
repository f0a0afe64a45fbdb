using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Mistvale.Core;

/// <summary>
/// Numbers as players read them: below zero with a minus, and not with the hyphen that files and servers expect, which
/// are written with <see cref="CultureInfo.InvariantCulture"/>.
/// </summary>
internal static class WrittenNumbers
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Texts are the same in the game, in tests and in tools.")]
    internal static void Begin()
    {
        var player = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        player.NumberFormat.NegativeSign = "−";
        CultureInfo.DefaultThreadCurrentCulture = player;
    }
}
