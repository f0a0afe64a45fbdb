using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Something that the party can have for road coins.</summary>
/// <param name="Id">As the table "Route" knows its name: "parcel.coppers".</param>
/// <param name="Price">Road coins for one.</param>
/// <param name="Most">How many at once.</param>
public sealed record CoinParcel(string Id, int Price, int Most, params IReadOnlyList<Award> Contents)
{
    private static readonly TableTexts Texts = new("Route");

    public string Name => Texts.Get(Id, "name");

    public string Description => Texts.Get(Id, "description");
}
