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

    /// <summary>"60 lessons", "Full cart".</summary>
    public string Name => NameOf(1);

    public string Description => Texts.Get(Id, "description");

    /// <summary>Of three: "180 lessons". What is not counted has the same name again.</summary>
    public string NameOf(int parcels) => string.Format(Texts.Get(Id, "name"), Contents[0].Count * parcels);
}
