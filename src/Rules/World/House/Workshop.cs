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
                .Select(kind => new WorkshopShelf(((FightingStyle)kind).Label(), Makeable(item => (int)item.Kind == kind))),
            new WorkshopShelf(HouseTexts.Armoury, Makeable(item => item is Shield)),
        ];
    }

    /// <summary>Remedies for a fight, and jars that do good for life.</summary>
    public WorkshopShelf Kitchen { get; }

    /// <summary>One for each weapon, and one for what protects.</summary>
    public IReadOnlyList<WorkshopShelf> Shelves { get; }

    /// <summary>Everything that the house can make out of a thing, among others.</summary>
    public IEnumerable<Item> MadeFrom(Item material) =>
        Shelves.Append(Kitchen).SelectMany(shelf => shelf.Goods).Where(good => good.Recipe.Any(part => part.ItemId == material.Id));

    public static Stock Currency(Item good) => good.Grade == JadeGrade ? Stock.Jade : Stock.Silver;

    /// <summary>What is missing for one piece; none when it can be made.</summary>
    public string? Refusal(Item good) => realm.MissingFor(CostOf(good));

    /// <summary>Makes one piece, or says what is missing. Asks first where it takes much, or is of no use in this life.</summary>
    public void Make(Item good)
    {
        if (!realm.Refuses(Refusal(good)))
            realm.AskIfDear(good.Name, new Portion(Currency(good), good.Price), () => Finish(good), new Pantry(realm).Doubt(good));
    }

    /// <summary>The price first, then what it is made from.</summary>
    public static IReadOnlyCollection<Portion> CostOf(Item good) => [new Portion(Currency(good), good.Price), .. good.Recipe];

    private void Finish(Item good)
    {
        if (!realm.Pay(CostOf(good)))
            return;

        realm.Events.OfferItem(realm.Progress.CurrentPlace, good.Id, 1);
        realm.Events.Report(Kitchen.Goods.Contains(good) ? Deed.Cooked : Deed.Crafted, realm.Progress.CurrentPlace);
        realm.Receive(good.Id);
    }

    private static bool IsCooked(Item item) =>
        item.Recipe.Count > 0 && item is Remedy or MenuConsumable { IsElixir: true, Recipe.Count: > 0 };

    private IReadOnlyList<Item> Makeable(Func<Item, bool> belongs) =>
        [.. realm.Catalogues.Items.Weapons.Where(item => item.Recipe.Count > 0 && belongs(item))];
}
