using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>Every item of the valley, by its id: "item.hedge-bow", "book.shut-the-gate", "page.shut-the-gate".</summary>
public sealed class ItemCatalogue
{
    /// <summary>Weapons, shields and thrown wares, in the order of their table.</summary>
    public IReadOnlyList<Item> Weapons => throw new NotImplementedException();

    /// <summary>Remedies and goods of use on a field.</summary>
    public IReadOnlyList<Item> BattleItems => throw new NotImplementedException();

    public IReadOnlyList<Item> Materials => throw new NotImplementedException();

    public IReadOnlyList<Item> Consumables => throw new NotImplementedException();

    /// <summary>The row itself, to read from; none for an unknown id.</summary>
    public Item? Find(string id) => throw new NotImplementedException();

    /// <summary>So many new pieces; none for an unknown id.</summary>
    public Item? Make(string id, int count = 1) => throw new NotImplementedException();

    /// <summary>Any weapon of a tier, 0 to 2.</summary>
    public string RandomWeapon(int tier, RandomSource random) => throw new NotImplementedException();

    /// <summary>Any cloak, buckler or coat of a tier, 0 to 2.</summary>
    public string RandomShield(int tier, RandomSource random) => throw new NotImplementedException();
}
