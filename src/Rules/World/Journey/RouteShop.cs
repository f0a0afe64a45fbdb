using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A shop beside a stop, with the shelf that it keeps.</summary>
public sealed record RouteShop(int Kind, int Level)
{
    private static readonly TableTexts Texts = new("Route");

    public string Name => Texts.Get($"shop.{Kind}", "name");
}
