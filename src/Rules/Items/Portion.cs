using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>So many of one thing, which is either a stock of the house or an item: part of a recipe, a price, a reward.</summary>
public readonly record struct Portion
{
    public Portion(Stock stock, int count) => (Stock, Count) = (stock, count);

    public Portion(string itemId, int count) => (ItemId, Count) = (itemId, count);

    public Stock? Stock { get; }

    public string? ItemId { get; }

    public int Count { get; init; }

    public Portion Times(int factor) => Stock is { } stock ? new Portion(stock, Count * factor) : new Portion(ItemId!, Count * factor);
}
