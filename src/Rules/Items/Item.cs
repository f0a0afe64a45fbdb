using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>
/// Anything that can be owned: one row of the item table and how many of it there are.
/// A plain one is a material, or goods of use on a field.
/// </summary>
public class Item
{
    private static readonly TableTexts Texts = new("Items");

    /// <summary>Identity; stacks merge by it.</summary>
    public required string Id { get; init; }

    /// <summary>Pieces; for a weapon or a shield the copies merged into one.</summary>
    public int Count { get; set; }

    public ItemKind Kind { get; init; }

    public ItemCategory Category { get; init; }

    /// <summary>1 plain, 2 good, 3 fine, 4 famous. It stands beside the name and sets what the item is worth as a present.</summary>
    public int Grade { get; init; } = 1;

    public int Price { get; init; }

    /// <summary>Main value: strength of a remedy, gain of a consumable, a shield's own defence.</summary>
    public int Power { get; init; }

    public int Power2 { get; init; }

    /// <summary>Percent.</summary>
    public int Chance { get; init; }

    public float Ratio { get; init; }

    public float Ratio2 { get; init; }

    public float Ratio3 { get; init; }

    /// <summary>What the workshop makes it from; empty when nobody can.</summary>
    public IReadOnlyList<Portion> Recipe { get; init; } = [];

    /// <summary>Ids of the places where it is found.</summary>
    public IReadOnlyList<string> Sources { get; init; } = [];

    /// <summary>Goes to the bag or the store, and so into a fight.</summary>
    public virtual bool IsCarried { get; init; } = true;

    public virtual string Name => Texts.Get(Id, "name");

    public virtual string Description => Texts.Get(Id, "description");

    /// <summary>As many of the same as asked for.</summary>
    public Item Copy(int count)
    {
        var copy = (Item)MemberwiseClone();
        copy.Count = count;
        return copy;
    }
}
