using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>One of the fourteen things that jade buys.</summary>
/// <param name="Id">A stock, an item, a book, or something that the stall makes up itself.</param>
/// <param name="Amount">Pieces in one purchase.</param>
/// <param name="PerDay">Purchases until it is sold out.</param>
/// <param name="Price">In jade.</param>
/// <param name="Restock">Lots that fill the shelf at once.</param>
public sealed record DailyGood(string Id, int Amount = 1, int PerDay = 1, int Price = 0, int Restock = 0)
{
    private const string File = "jade-shop.json";
    private const string StockPrefix = "resource.";

    /// <summary>The stock that it fills, if it is one.</summary>
    public Stock? Stock { get; } =
        Id.StartsWith(StockPrefix, StringComparison.Ordinal) ? Enum.Parse<Stock>(Id[StockPrefix.Length..], ignoreCase: true) : null;

    /// <summary>Made up by the stall itself, with texts of its own.</summary>
    public bool IsParcel { get; } = Id.StartsWith("daily.", StringComparison.Ordinal);

    /// <summary>Reads assets/data/jade-shop.json.</summary>
    public static IReadOnlyList<DailyGood> Load(ItemCatalogue items)
    {
        var goods = Table.Read(File, WorldTables.Default.DailyGoodArray);
        Table.Index(File, goods, good => good.Id);
        if (goods.FirstOrDefault(good => good.Stock is null && !good.IsParcel && items.Find(good.Id) is null) is { } unknown)
            throw new TableException(File, unknown.Id, "there is no such item");

        return goods;
    }
}
