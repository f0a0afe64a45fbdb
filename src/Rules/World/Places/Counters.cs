using System.Text.Json.Serialization;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>The goods on the four counters of a town, and how many pieces one buys at once.</summary>
public sealed class Counters
{
    [JsonInclude]
    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Weapons { get; internal set; } = [];

    [JsonInclude]
    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Dear { get; internal set; } = [];

    [JsonInclude]
    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Goods { get; internal set; } = [];

    [JsonInclude]
    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Materials { get; internal set; } = [];

    [JsonIgnore]
    public IEnumerable<Portion> All => [.. Weapons, .. Dear, .. Goods, .. Materials];

    /// <summary>Where a thing is sold; none when it isn't.</summary>
    public ShopCounter? SellerOf(string item) =>
        Enum.GetValues<ShopCounter>().Cast<ShopCounter?>().FirstOrDefault(counter => this[counter!.Value].Any(good => good.ItemId == item));

    /// <summary>Nobody has opened the two counters for exchange yet.</summary>
    public IReadOnlyList<Portion> this[ShopCounter counter] => counter switch
    {
        ShopCounter.Weapons => Weapons,
        ShopCounter.Dear => Dear,
        ShopCounter.Goods => Goods,
        ShopCounter.Materials => Materials,
        _ => [],
    };
}
