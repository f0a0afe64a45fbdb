using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.World;

/// <summary>What people keep in the water jars of small, middle and great places.</summary>
public sealed class TreasureTable
{
    private const string File = "treasures.json";

    [JsonConverter(typeof(PortionsConverter))]
    public required IReadOnlyList<Portion> Small { get; init; }

    [JsonConverter(typeof(PortionsConverter))]
    public required IReadOnlyList<Portion> Middle { get; init; }

    [JsonConverter(typeof(PortionsConverter))]
    public required IReadOnlyList<Portion> Great { get; init; }

    /// <summary>Reads and checks assets/data/treasures.json.</summary>
    public static TreasureTable Load(ItemCatalogue items)
    {
        var table = Table.Read(File, WorldTables.Default.TreasureTable);
        foreach (var find in (IEnumerable<Portion>)[.. table.Small, .. table.Middle, .. table.Great])
        {
            if (find.ItemId is null || items.Find(find.ItemId) is null)
                throw new TableException(File, find.ItemId ?? $"{find.Stock}", "there is no such item");
        }

        return table;
    }

    /// <summary>One of the things that a place of this size has to offer.</summary>
    public Portion Draw(int placeSize, RandomSource random) => random.Pick(placeSize switch
    {
        <= 1 => Small,
        2 => Middle,
        _ => Great,
    });
}
