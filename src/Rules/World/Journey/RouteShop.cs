using Mistvale.Core;

namespace Mistvale.World;

/// <summary>A shop beside a stop, with the shelf that it keeps.</summary>
public sealed record RouteShop(int Kind, int Level)
{
    private static readonly TableTexts Texts = new("Route");

    public string Name => Texts.Get($"shop.{Kind}", "name");

    /// <summary>Whoever in the valley knows such things.</summary>
    public string Keeper => Kind switch
    {
        1 => "unit.miller-dust",
        2 => "unit.apothecary-jug",
        3 => "unit.smith-tongs",
        4 => "unit.baker-crust",
        5 => "unit.cooper-hoop",
        _ => "unit.weaver-knot",
    };
}
