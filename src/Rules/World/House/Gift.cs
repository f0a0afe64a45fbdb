using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Something that one person would be glad of.</summary>
/// <param name="Item">The stack it comes from; none for a purse of jade.</param>
/// <param name="Count">Pieces that can be given.</param>
/// <param name="Worth">Goodwill that each piece earns.</param>
public sealed record Gift(Item? Item, int Count, int Worth)
{
    public string Name => Item?.Name ?? string.Format(HouseTexts.PurseOfJade, Gifts.JadeInPurse);
}
