using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>Where the house makes its own weapons, coats, broths and jars.</summary>
public sealed class Workshop
{
    /// <summary>Things of this grade are paid for in jade.</summary>
    private const int JadeGrade = 5;

    private readonly Realm realm;

    public Workshop(Realm realm)
    {
        this.realm = realm;
        var items = realm.Catalogues.Items;
        Kitchen = new WorkshopShelf(HouseTexts.Kitchen, [.. items.Consumables.Concat(items.BattleItems).Where(IsCooked)]);
        Shelves =
        [
            .. Enumerable.Range((int)ItemKind.Sabre, ItemKind.Bow - ItemKind.Sabre + 1)
                .Select(kind => new WorkshopShelf(((ActionKind)kind).Label(), Makeable(item => (int)item.Kind == kind))),
            new WorkshopShelf(HouseTexts.Armoury, Makeable(item => item is Shield)),
        ];
    }

    /// <summary>Remedies for a fight, and jars that do good for life.</summary>
    public WorkshopShelf Kitchen { get; }

    /// <summary>One for each weapon, and one for what protects.</summary>
    public IReadOnlyList<WorkshopShelf> Shelves { get; }

    public static Stock Currency(Item good) => good.Grade == JadeGrade ? Stock.Jade : Stock.Silver;

    /// <summary>What is missing for one piece; none when it can be made.</summary>
    public string? Refusal(Item good) =>
        new[] { new Portion(Currency(good), good.Price) }.Concat(good.Recipe)
            .Where(part => !Has(part))
            .Select(part => string.Format(HouseTexts.NotEnough, NameOf(part), part.Count))
            .FirstOrDefault();

    /// <summary>Makes one piece, or says what is missing.</summary>
    public void Make(Item good)
    {
        if (Refusal(good) is { } missing)
        {
            realm.Prompts.Tip(missing);
            return;
        }

        foreach (var part in good.Recipe)
            Take(part);

        Take(new Portion(Currency(good), good.Price));
        realm.Events.OfferItem(realm.Progress.CurrentPlace, good.Id, 1);
        realm.Events.Report(Kitchen.Goods.Contains(good) ? Deed.Cooked : Deed.Crafted, realm.Progress.CurrentPlace);
        realm.Hero.Inventory.AddWithTip(realm.Catalogues.Items, realm.Prompts, good.Id);
    }

    /// <summary>"2 x Snowsill Wool": one part of a recipe in words.</summary>
    public string Describe(Portion part) => string.Format(HouseTexts.RecipePart, part.Count, NameOf(part));

    private static bool IsCooked(Item item) =>
        item.Recipe.Count > 0 && item is Remedy or MenuConsumable { IsElixir: true, Recipe.Count: > 0 };

    private IReadOnlyList<Item> Makeable(Func<Item, bool> belongs) =>
        [.. realm.Catalogues.Items.Weapons.Where(item => item.Recipe.Count > 0 && belongs(item))];

    private string NameOf(Portion part) =>
        part.Stock is { } stock ? Words.NameOf(stock) : realm.Catalogues.Items.Find(part.ItemId!)!.Name;

    private bool Has(Portion part) => part.Stock is { } stock
        ? realm.Progress.Stocks[stock] >= part.Count
        : realm.Hero.Inventory.Find(part.ItemId!, part.Count) is not null;

    private void Take(Portion part)
    {
        if (part.Stock is { } stock)
            realm.Progress.Stocks.Add(stock, -part.Count);
        else
            realm.Hero.Inventory.Remove(part.ItemId!, part.Count);
    }
}
