using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>Everything that the travelling party can be offered.</summary>
public sealed class PartyGoods
{
    private const string File = "party-goods.json";

    public required IReadOnlyList<GoodsList> Offers { get; init; }

    public required IReadOnlyList<ShopShelf> Shops { get; init; }

    /// <summary>What the travelling merchant may have found; whatever stands there twice is found twice as often.</summary>
    public required IReadOnlyList<string> Finds { get; init; }

    /// <summary>Presents; the first is the common one.</summary>
    public required IReadOnlyList<string> Gifts { get; init; }

    /// <summary>Reads and checks assets/data/party-goods.json.</summary>
    public static PartyGoods Load(ItemCatalogue items)
    {
        var table = Table.Read(File, WorldTables.Default.PartyGoods);
        var goods = table.Offers.SelectMany(offer => offer.Goods).Concat(table.Shops.SelectMany(shop => shop.Goods)).Concat(table.Gifts).Concat(table.Finds);
        if (goods.FirstOrDefault(id => items.Find(id) is null) is { } unknown)
            throw new TableException(File, unknown, "there is no such item");
        if (goods.FirstOrDefault(id => items.Find(id) is MenuConsumable { Effect: ConsumableEffect.None }) is { } paper)
            throw new TableException(File, paper, "nobody asks for it on the road");

        return table;
    }

    /// <summary>Goods of a shop beside the road; none for a shop that nobody has stocked.</summary>
    public IReadOnlyList<string> ShopGoods(int kind, int level) =>
        Shops.FirstOrDefault(shop => shop.Kind == kind && shop.Level == level)?.Goods ?? [];
}
