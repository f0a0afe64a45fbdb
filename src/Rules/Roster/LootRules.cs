using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>
/// What people carry into a fight, and so what beating them yields: weapons for the moves that they know,
/// something to drink, and from the second life on the shield of their faction.
/// </summary>
public sealed class LootRules(ItemCatalogue items, int runCount, RandomSource random)
{
    private const int NoTier = -1;
    private const int ThrownPieces = 1000;

    private static readonly string[] CommonDrinks = ["item.onion-broth", "item.nettle-tea", "item.plum-spirit"];
    private const string RareDrink = "item.goose-broth";

    private static readonly string[] ThrownWares = ["item.nails", "item.fishhooks", "item.burrs", "item.pepper-eggs", "item.smoke-eggs"];

    /// <summary>Weapons by style. Whoever takes any gets one of the first five; nobody picks up a bow by chance.</summary>
    private static readonly ItemKind[] Styles =
        [ItemKind.Sabre, ItemKind.Maul, ItemKind.Lance, ItemKind.Fan, ItemKind.Chain, ItemKind.Bow];

    private static readonly ItemKind[] Shields = [ItemKind.Cloak, ItemKind.Coat, ItemKind.Buckler];

    /// <summary>Pieces of each weapon: more in every second life, fifteen at most.</summary>
    public int LootCount => Math.Min((runCount / 2) + 1, 15);

    /// <summary>How good its things are: −1 for beginners, then 0 to 3.</summary>
    public static int LootTierOf(Unit unit) => unit switch
    {
        { IsAncestor: true } => 1,
        { Rank: 0, Level: > 29 } => 1,
        { Rank: 0, Level: < 10 } => NoTier,
        { Rank: 0 } => 0,
        { Grade: > 5, Level: > 109 } => 3,
        { Rank: > 0, Level: > 69 } => 2,
        { Level: > 34 } => 1,
        _ => 0,
    };

    /// <summary>Dresses somebody who carries nothing yet. The hero sees to that himself, and beasts carry nothing.</summary>
    public void FillLoot(Unit unit)
    {
        if (unit.IsHero || unit.Kind == UnitKind.Beast || unit.Inventory.Bag.Count > 0)
            return;

        if (unit.IsAncestor)
            unit.Grade = 5;

        Give(unit, FactionSpecialItem(unit), LootCount + (runCount / 5));
        foreach (var style in StylesOf(unit))
            GiveWeapons(unit, style);

        if (random.Next(10) >= 4)
            Give(unit, random.Pick(CommonDrinks), random.Next(1, 5));
        else
            Give(unit, RareDrink, random.Next(1, 4));

        Give(unit, random.Pick(CommonDrinks), random.Next(1, 5));
    }

    /// <summary>What somebody is lent for a contest with one kind of weapon.</summary>
    public List<Item> LoanFor(Unit unit, ItemKind kind)
    {
        var lent = new Inventory();
        for (var picks = unit.Knows(SkillId.AlwaysASpare) ? 4 : 1; picks > 0; picks--)
        {
            if (PickCategoryItem(kind, unit) is { } id)
                lent.AddById(items, id, LootCount);
        }

        return lent.Bag;
    }

    /// <summary>A weapon of the kind that suits the unit; of any kind for bare hands. Thrown things come only half of the time.</summary>
    public string? PickCategoryItem(ItemKind kind, Unit unit)
    {
        if (kind == ItemKind.Thrown)
            return random.Next(10) is var roll && roll < ThrownWares.Length ? ThrownWares[roll] : null;

        if (!Styles.Contains(kind))
            kind = Styles[random.Next(Styles.Length - 1)];

        var weapons = items.Weapons.Where(item => item.Kind == kind).ToList();
        var better = random.Next(10) < 6 ? 1 : 0;
        return weapons[(Math.Max(LootTierOf(unit), 0) * 2) + better].Id;
    }

    /// <summary>The cloak, coat or buckler that the unit's faction is known for.</summary>
    public string? FactionSpecialItem(Unit unit)
    {
        var tier = LootTierOf(unit);
        if (tier == NoTier || runCount <= 1)
            return null;

        ItemKind? kind = unit.Faction switch
        {
            FactionIds.AshenReed or FactionIds.Outcasts or FactionIds.Founded => ItemKind.Cloak,
            FactionIds.CopperToll or FactionIds.RollingDrum or FactionIds.Ferrywardens => ItemKind.Buckler,
            FactionIds.WinterNeedle or FactionIds.PatientClay or FactionIds.SaffronHive => ItemKind.Coat,
            FactionIds.QuietLedger => random.Pick(Shields),
            _ => null,
        };
        return kind is null ? null : items.Weapons.Where(item => item.Kind == kind).ElementAt(tier).Id;
    }

    /// <summary>The styles of its moves; without moves, those that it has a hand for.</summary>
    private static IReadOnlyList<ItemKind> StylesOf(Unit unit)
    {
        var moves = unit.Learned[(int)SkillCategory.Move];
        return moves.Count > 0
            ? [.. moves.Select(skill => (ItemKind)skill.Style)]
            : [.. Styles.Where(style => unit.Masteries[(FightingStyle)style] > 0)];
    }

    private void GiveWeapons(Unit unit, ItemKind style)
    {
        var picks = style switch
        {
            ItemKind.None => 2,
            ItemKind.Palm => 6,
            _ => 1,
        };
        for (; picks > 0; picks--)
            Give(unit, PickCategoryItem(style, unit), style == ItemKind.Thrown ? ThrownPieces : LootCount);
    }

    private void Give(Unit unit, string? id, int count)
    {
        if (id is not null)
            unit.Inventory.AddById(items, id, count);
    }
}
