using System.Text.Json;
using Mistvale.Core;
using Mistvale.Texts;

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

    /// <summary>Something new came.</summary>
    public event Action<Item>? Received;

    /// <summary>The shield that protects its owner.</summary>
    public Shield? FirstShield => Bag.OfType<Shield>().FirstOrDefault();

    private IReadOnlyList<List<Item>> Lists => [Materials, Store, Consumables, Bag, SkillBooks];

    /// <summary>Puts so many of the item where they belong and answers the stack that holds them now.</summary>
    public Item Add(Item item, int count = 1)
    {
        var stack = item is SkillBook { IsPage: true } page ? AddPages(page, count) : AddTo(ListFor(item), item, count);
        Received?.Invoke(stack);
        Changed?.Invoke();
        return stack;
    }

    /// <summary>Adds so many of an item; none for an unknown id.</summary>
    public Item? AddById(ItemCatalogue catalogue, string id, int count = 1) =>
        count > 0 && catalogue.Find(id) is { } item ? Add(item, count) : null;

    /// <summary>Adds so many and tells the player what came.</summary>
    public void AddWithTip(ItemCatalogue catalogue, IPrompts prompts, string id, int count = 1)
    {
        if (AddInWords(catalogue, id, count) is { } told)
            prompts.Tip(told);
    }

    /// <summary>Adds so many and answers in words where they went; none for an unknown id.</summary>
    public string? AddInWords(ItemCatalogue catalogue, string id, int count) => AddById(catalogue, id, count) is { } stack
        ? string.Format(Store.Contains(stack) ? ItemTexts.PutAway : ItemTexts.Received, catalogue.Find(id)!.Name, count)
        : null;

    /// <summary>The first stack that holds so many, in any list.</summary>
    public Item? Find(string id, int count = 1) =>
        Lists.Select(list => FindIn(list, id, count)).FirstOrDefault(item => item is not null);

    public Item? FindIn(List<Item> list, string id, int count = 1) =>
        list.Find(item => item.Id == id && item.Count >= count);

    /// <summary>Takes so many, or takes nothing and answers no.</summary>
    public bool Remove(string id, int count = 1) => Find(id, count) is { } item && Remove(item, count);

    /// <summary>Takes from this very stack, or takes nothing and answers no.</summary>
    public bool Remove(Item item, int count = 1)
    {
        if (item.Count < count || Lists.FirstOrDefault(list => list.Contains(item)) is not { } home)
            return false;

        item.Count -= count;
        if (item.Count == 0)
            home.Remove(item);

        Changed?.Invoke();
        return true;
    }

    /// <summary>From the store into the bag; no when the bag is full or has its shield.</summary>
    public bool MoveToBag(Item item)
    {
        if (!HasRoomInBag(item) || !Store.Remove(item))
            return false;

        Bag.Add(item);
        Changed?.Invoke();
        return true;
    }

    public void MoveToStore(Item item)
    {
        if (!Bag.Remove(item))
            return;

        Store.Add(item);
        Changed?.Invoke();
    }

    public void Clear()
    {
        foreach (var list in Lists)
            list.Clear();

        Changed?.Invoke();
    }

    public JsonElement Save() => JsonSerializer.SerializeToElement(
        new SavedInventory(Save(Bag), Save(Store), Save(Materials), Save(SkillBooks), Save(Consumables)),
        SavedItemJson.Default.SavedInventory);

    /// <summary>Reads what was saved; an entry that nobody knows any more is logged and left out.</summary>
    public static Inventory Load(JsonElement saved, ItemCatalogue catalogue, ILog log)
    {
        var inventory = new Inventory();
        if (saved.ValueKind != JsonValueKind.Object)
            return inventory;

        // List by list, so that one that was damaged leaves the others alone.
        foreach (var (name, list) in (ReadOnlySpan<(string, List<Item>)>)
        [
            ("bag", inventory.Bag),
            ("store", inventory.Store),
            ("materials", inventory.Materials),
            ("skillBooks", inventory.SkillBooks),
            ("consumables", inventory.Consumables),
        ])
        {
            if (!saved.TryGetProperty(name, out var entries) || entries.ValueKind != JsonValueKind.Array)
                continue;

            foreach (var entry in entries.EnumerateArray())
            {
                if (Load(entry, catalogue) is { } item)
                    list.Add(item);
                else
                    log.Write($"An item could not be read and was left out: {entry.GetRawText()}");
            }
        }

        return inventory;
    }

    private static List<SavedItem> Save(List<Item> list) => [.. list.Select(item => new SavedItem(item.Id, item.Count))];

    /// <summary>Each entry is read by itself, so that one bad one spoils no other.</summary>
    private static Item? Load(JsonElement entry, ItemCatalogue catalogue)
    {
        try
        {
            return entry.Deserialize(SavedItemJson.Default.SavedItem) is { Count: > 0 } saved ? catalogue.Make(saved.Id, saved.Count) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static Item AddTo(List<Item> list, Item item, int count)
    {
        if (list.Find(other => other.Id == item.Id) is { } stack)
        {
            stack.Count += count;
            return stack;
        }

        list.Add(item.Copy(count));
        return list[^1];
    }

    private List<Item> ListFor(Item item)
    {
        if (item is SkillBook)
            return SkillBooks;
        if (item is MenuConsumable)
            return Consumables;
        if (!item.IsCarried)
            return Materials;
        if (Store.Exists(other => other.Id == item.Id))
            return Store;

        return Bag.Exists(other => other.Id == item.Id) || HasRoomInBag(item) ? Bag : Store;
    }

    private bool HasRoomInBag(Item item) =>
        Bag.Count < GameConstants.BagLimit && (item is not Shield || FirstShield is null);

    /// <summary>Enough pages become books at once; the rest stays.</summary>
    private Item AddPages(SkillBook page, int count)
    {
        var stack = AddTo(SkillBooks, page, count);
        if (stack.Count < page.PagesNeeded)
            return stack;

        var (books, rest) = Math.DivRem(stack.Count, page.PagesNeeded);
        stack.Count = rest;
        if (rest == 0)
            SkillBooks.Remove(stack);

        return AddTo(SkillBooks, page.Whole, books);
    }
}
