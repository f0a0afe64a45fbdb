using Mistvale.Core;

namespace Mistvale.Screens;

/// <summary>Which small picture stands for what.</summary>
public static class Icons
{
    public static string Of(Stock stock) => $"icons/resource.{stock.ToString().ToLowerInvariant()}";
}
