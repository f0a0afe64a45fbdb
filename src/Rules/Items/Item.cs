using System.Text.Json.Serialization;
using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>
/// Anything that can be owned: one row of the item table and how many of it there are.
/// A plain one is a material, or a lost thing that somebody wants back.
/// </summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "type")]
[JsonDerivedType(typeof(Item), "goods")]
[JsonDerivedType(typeof(Weapon), "weapon")]
[JsonDerivedType(typeof(ThrownWeapon), "thrown")]
[JsonDerivedType(typeof(Shield), "shield")]
[JsonDerivedType(typeof(Remedy), "remedy")]
[JsonDerivedType(typeof(MenuConsumable), "consumable")]
public class Item
{
    private static readonly TableTexts Texts = new("Items");

    /// <summary>Identity; stacks merge by it.</summary>
    public required string Id { get; init; }

    /// <summary>Pieces; for a weapon or a shield the copies merged into one.</summary>
    [JsonIgnore]
    public int Count { get; set; }

    public ItemKind Kind { get; init; }

    public ItemCategory Category { get; init; }

    /// <summary>1 plain, 2 good, 3 fine, 4 famous; the two above are for presents. It stands beside the name.</summary>
    [JsonInclude]
    public int Grade { get; internal set; } = 1;

    public int Price { get; init; }

    /// <summary>What the workshop makes it from; empty when nobody can.</summary>
    [JsonInclude]
    [JsonConverter(typeof(PortionsConverter))]
    public IReadOnlyList<Portion> Recipe { get; internal set; } = [];

    /// <summary>Goes to the bag or the store, and so into a fight.</summary>
    [JsonInclude]
    public virtual bool IsCarried { get; internal set; } = true;

    /// <summary>One more copy would make it better.</summary>
    [JsonIgnore]
    public virtual bool GrowsWithCopies => false;

    [JsonIgnore]
    public virtual string Name => Texts.Get(Id, "name");

    /// <summary>What it is and what it does, with the numbers that its rule uses.</summary>
    [JsonIgnore]
    public string Description => string.Join('\n', Describe().Where(line => line.Length > 0));

    [JsonIgnore]
    public string GradeName => ItemDescription.GradeName(Grade);

    /// <summary>As many of the same as asked for.</summary>
    public Item Copy(int count)
    {
        var copy = (Item)MemberwiseClone();
        copy.Count = count;
        return copy;
    }

    public override string ToString() => $"{Id} × {Count}";

    /// <summary>The description, line by line.</summary>
    protected virtual IEnumerable<string> Describe() => [Texts.Get(Id, "description")];
}
