/*
 * Puts catalogue items into an Inventory and checks where they go, how copies merge and what a
 * save brings back. The bag takes a limited number of things and one shield, and the store takes
 * what does not fit. Consumables, materials and skill books lie in lists of their own. Each test
 * starts with an empty inventory, while the catalogue is shared.
 */
using System.Text.Json;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Items;

public sealed class InventoryTests
{
    private static readonly ItemCatalogue Catalogue = new(new SkillCatalogue());

    private readonly Inventory inventory = new();

    [Fact]
    public void CopiesMergeAndMakeAWeaponStronger()
    {
        inventory.AddById(Catalogue, "item.hedge-bow");
        inventory.AddById(Catalogue, "item.hedge-bow");

        var bow = Assert.IsType<Weapon>(Assert.Single(inventory.Bag));
        Assert.Equal((2, 105), (bow.Count, bow.AttackBonus));

        // The bonus follows Count at once, but not by one whole step a copy: 38 more copies add
        // 140.
        bow.Count = 40;
        Assert.Equal(245, bow.AttackBonus);
    }

    [Fact]
    public void ANinthThingAndASecondShieldGoToTheStore()
    {
        foreach (var shield in (string[])["item.pot-lid", "item.felt-coat"])
            inventory.AddById(Catalogue, shield);

        // The pot lid already has a place in the bag, so seven of these eight fit and the last
        // joins the felt coat in the store.
        foreach (var thing in Catalogue.BattleItems.Take(8))
            inventory.Add(thing);

        Assert.Equal(GameConstants.BagLimit, inventory.Bag.Count);
        Assert.Equal(["item.felt-coat", Catalogue.BattleItems[7].Id], inventory.Store.Select(item => item.Id));
        Assert.False(inventory.MoveToBag(inventory.Store[1]));

        // What lies in the store already gathers there, even when the bag has room again.
        inventory.MoveToStore(inventory.Bag[^1]);
        inventory.AddById(Catalogue, Catalogue.BattleItems[7].Id, 2);
        Assert.Equal(3, inventory.Find(Catalogue.BattleItems[7].Id)!.Count);
        // There is room now, but the pot lid is still the one shield allowed, so the felt coat
        // stays.
        Assert.False(inventory.MoveToBag(inventory.Store[0]));
    }

    [Fact]
    public void RemovingMoreThanThereIsTakesNothing()
    {
        inventory.AddById(Catalogue, ItemIds.SafeConduct, 4);

        // Removing is all or nothing: with 4 held, asking for 5 leaves the 4. A stack that reaches
        // zero leaves the list.
        Assert.False(inventory.Remove(ItemIds.SafeConduct, 5));
        Assert.True(inventory.Remove(ItemIds.SafeConduct, 3));
        Assert.Equal(1, inventory.Consumables[0].Count);
        Assert.True(inventory.Remove(ItemIds.SafeConduct));
        Assert.Empty(inventory.Consumables);
    }

    /// <summary>
    /// Eleven pages make a book: 8 + 5 = 13 gives one and leaves 2, and 25 at once give two and
    /// leave 3. Rows that start with 0 also show that adding none does no harm.
    /// </summary>
    [Theory]
    [InlineData(8, 5, 1, 2)]
    [InlineData(0, 25, 2, 3)]
    [InlineData(3, 30, 3, 0)]
    [InlineData(0, 10, 0, 10)]
    public void EnoughPagesMakeTheBook(int held, int added, int books, int pages)
    {
        const string page = "page.first-reading-of-the-rain";
        inventory.AddById(Catalogue, page, held);
        inventory.AddById(Catalogue, page, added);

        Assert.Equal(books, inventory.Find("book.first-reading-of-the-rain")?.Count ?? 0);
        Assert.Equal(pages, inventory.Find(page)?.Count ?? 0);
    }

    [Fact]
    public void EverythingComesBackFromASaveButWhatNobodyKnows()
    {
        foreach (var item in Catalogue.All)
            inventory.Add(item, 3);
        inventory.AddById(Catalogue, "book.shut-the-gate", 2);

        // Renaming an id in the saved text makes an item that the catalogue does not know. Loading
        // must drop it with one line in the log and keep the rest, hence one consumable fewer
        // below.
        var text = inventory.Save().GetRawText().Replace("item.seed-cake", "item.flying-cake");
        var log = new TestLog();
        var loaded = Inventory.Load(JsonDocument.Parse(text).RootElement, Catalogue, log);

        // Loaded items are new objects, so they are compared by their text, which includes the
        // count.
        Assert.Equal(inventory.Bag.Select(item => item.ToString()), loaded.Bag.Select(item => item.ToString()));
        Assert.Equal(inventory.Store.Select(item => item.ToString()), loaded.Store.Select(item => item.ToString()));
        Assert.Equal(inventory.Materials.Count, loaded.Materials.Count);
        Assert.Equal("book.shut-the-gate × 2", Assert.Single(loaded.SkillBooks).ToString());
        Assert.Equal(inventory.Consumables.Count - 1, loaded.Consumables.Count);
        Assert.Contains("flying-cake", Assert.Single(log.Lines));
    }

    private sealed class TestLog : ILog
    {
        public List<string> Lines { get; } = [];

        public void Write(string line) => Lines.Add(line);
    }
}
