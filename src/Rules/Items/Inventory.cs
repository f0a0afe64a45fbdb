using System.Text.Json;
using Mistvale.Core;

namespace Mistvale.Items;

/// <summary>What one person or party owns, in five lists.</summary>
public sealed class Inventory
{
    /// <summary>Carried into battle, eight at most.</summary>
    public List<Item> Bag { get; } = [];

    /// <summary>Carried goods that found no room, and further shields.</summary>
    public List<Item> Store { get; } = [];

    public List<Item> Materials { get; } = [];

    /// <summary>Whole books and single pages.</summary>
    public List<Item> SkillBooks { get; } = [];

    public List<Item> Consumables { get; } = [];

    /// <summary>Anything came, went or moved.</summary>
    public event Action? Changed;

    /// <summary>The shield that protects its owner.</summary>
    public Shield? FirstShield => Bag.OfType<Shield>().FirstOrDefault();

    /// <summary>Puts the item where it belongs and answers the stack that holds it now.</summary>
    public Item Add(Item item, int count) => throw new NotImplementedException();

    /// <summary>Adds so many of an item; none for an unknown id.</summary>
    public Item? AddById(ItemCatalogue catalogue, string id, int count) => throw new NotImplementedException();

    /// <summary>Adds so many and tells the player what came.</summary>
    public Item? AddWithTip(ItemCatalogue catalogue, IPrompts prompts, string id, int count) => throw new NotImplementedException();

    /// <summary>The first stack that holds so many, in any list.</summary>
    public Item? Find(string id, int count = 1) => throw new NotImplementedException();

    public Item? FindIn(List<Item> list, string id, int count = 1) => throw new NotImplementedException();

    /// <summary>Takes so many, or takes nothing and answers no.</summary>
    public bool Remove(string id, int count = 1) => throw new NotImplementedException();

    public bool RemoveFrom(List<Item> list, string id, int count = 1) => throw new NotImplementedException();

    /// <summary>Takes from this very stack, or takes nothing and answers no.</summary>
    public bool Remove(Item item, int count = 1) => throw new NotImplementedException();

    /// <summary>From the store into the bag; no when the bag is full or has its shield.</summary>
    public bool MoveToBag(Item item) => throw new NotImplementedException();

    public void MoveToStore(Item item) => throw new NotImplementedException();

    public JsonElement Save() => throw new NotImplementedException();

    /// <summary>Reads what was saved; an entry that nobody knows any more is logged and left out.</summary>
    public static Inventory Load(JsonElement saved, ItemCatalogue catalogue, ILog log) => throw new NotImplementedException();

    private void OnChanged() => Changed?.Invoke();
}
