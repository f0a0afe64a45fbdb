using Mistvale.Core;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.Items;

/// <summary>Every item of the valley, by its id: "item.hedge-bow", "book.shut-the-gate", "page.shut-the-gate".</summary>
public sealed class ItemCatalogue
{
    private const string File = "items.json";

    private readonly SkillCatalogue skills;
    private readonly Dictionary<string, Item> byId;

    public ItemCatalogue(SkillCatalogue skills)
    {
        this.skills = skills;
        var table = Table.Read(File, ItemJson.Default.ItemTable);
        Weapons = table.Weapons;
        BattleItems = table.BattleItems;
        Materials = table.Materials;
        Consumables = table.Consumables;
        byId = Table.Index(File, All, item => item.Id);
        foreach (var item in All)
            Check(item);
    }

    /// <summary>Weapons, shields and thrown wares, in the order of their table.</summary>
    public IReadOnlyList<Item> Weapons { get; }

    /// <summary>Remedies, and lost things that tasks look for.</summary>
    public IReadOnlyList<Item> BattleItems { get; }

    public IReadOnlyList<Item> Materials { get; }

    public IReadOnlyList<Item> Consumables { get; }

    /// <summary>Everything but the books.</summary>
    public IEnumerable<Item> All => [.. Weapons, .. BattleItems, .. Materials, .. Consumables];

    /// <summary>The row itself, to read from; none for an unknown id.</summary>
    public Item? Find(string id) => byId.GetValueOrDefault(id) ?? SkillBook.Find(id, skills);

    /// <summary>So many new pieces; none for an unknown id.</summary>
    public Item? Make(string id, int count = 1) => Find(id)?.Copy(count);

    /// <summary>"300 grain", "3 × Seed Cake".</summary>
    public string TextOf(Portion portion) => portion.Stock is { } stock
        ? string.Format(ItemTexts.StockPortion, portion.Count, Words.Counted(stock, portion.Count))
        : string.Format(ItemTexts.ItemPortion, portion.Count, Find(portion.ItemId!)?.Name);

    /// <summary>Any weapon, cloak, buckler or coat of these kinds that is as good as that; the best have to be made or won.</summary>
    public Item DrawReward(int grade, RandomSource random, params ReadOnlySpan<ItemKind> kinds)
    {
        ItemKind[] wanted = [.. kinds];
        return random.Pick([.. Weapons.Where(item => item.Grade == grade && wanted.Contains(item.Kind))])!;
    }

    private void Check(Item item)
    {
        if (item.Grade is < 1 or > ItemDescription.MostGrades)
            throw new TableException(File, item.Id, $"there is no grade {item.Grade}");
        if (item.Price < 0)
            throw new TableException(File, item.Id, "the price is negative");

        foreach (var portion in item.Recipe)
        {
            if (portion.Count < 1)
                throw new TableException(File, item.Id, $"its recipe asks for {portion.Count} pieces");
            if (portion.ItemId is { } id && Find(id) is null)
                throw new TableException(File, item.Id, $"its recipe asks for '{id}', which does not exist");
        }

        // Missing texts are found now and not when somebody looks at the item.
        _ = (item.Name, item.Description);
    }
}
