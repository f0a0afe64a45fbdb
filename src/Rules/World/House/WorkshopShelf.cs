using Mistvale.Items;

namespace Mistvale.World;

/// <summary>One part of the workshop and what can be made there.</summary>
public sealed record WorkshopShelf(string Name, IReadOnlyList<Item> Goods);
