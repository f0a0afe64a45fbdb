/*
 * Carries a unit into its save entry and back. Of takes the snapshot; CopyTo lays a read entry
 * over a unit that already has its template's values, because many absent entries fall back on
 * those. Nullable entries tell "absent" from zero, while the plain flags read as false when
 * absent. Ratings and Ally go by position, so Of and CopyTo must agree on their order. Ranges are
 * checked on the way back, not on the way out.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>
/// A unit as a save keeps it. What its template tells is left out, and so is worn gear: that lies with the rest of it.
/// Every entry may be missing.
/// </summary>
internal sealed class SavedUnit
{
    public string? Id { get; set; }

    public string? GivenName { get; set; }

    public string? Portrait { get; set; }

    public Gender? Gender { get; set; }

    public bool IsHero { get; set; }

    /// <summary>
    /// The save calls this entry isKey; an entry named isAncestor would land in Unknown instead.
    /// </summary>
    [JsonPropertyName("isKey")]
    public bool IsAncestor { get; set; }

    public bool IsKeeper { get; set; }

    public bool IsHeir { get; set; }

    public bool IsFielded { get; set; }

    public string? ParentId { get; set; }

    public string? Faction { get; set; }

    public int? HomeFactionIndex { get; set; }

    public int? Rank { get; set; }

    public int? Level { get; set; }

    public int? Experience { get; set; }

    public int? Grade { get; set; }

    public int? Hp { get; set; }

    public CoreStats? Stats { get; set; }

    public CoreStats? Growth { get; set; }

    /// <summary>Accuracy, evasion, critical chance, defence ignored, penetration, critical damage.</summary>
    public int[]? Ratings { get; set; }

    public Masteries? Masteries { get; set; }

    public Masteries? MasteryGrowth { get; set; }

    public Masteries? BornMasteries { get; set; }

    public int? Vigour { get; set; }

    public int? ElixirsTaken { get; set; }

    public int? ElixirLimit { get; set; }

    public int? Charm { get; set; }

    public int? Goodwill { get; set; }

    public int? BusyUntil { get; set; }

    /// <summary>Kind and level of the help that it lends.</summary>
    public int[]? Ally { get; set; }

    /// <summary>What it knows, with levels, in the order in which it learnt it.</summary>
    public SavedSkill[]? Learned { get; set; }

    /// <summary>Which of these it carries into a fight.</summary>
    public string[]? Equipped { get; set; }

    /// <summary>
    /// Kept as raw JSON, since the inventory writes its own form; null when there is nothing to
    /// keep.
    /// </summary>
    public JsonElement? Bags { get; set; }

    /// <summary>Entries that nobody knows any more.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Unknown { get; set; }

    /// <summary>
    /// Takes the unit's own values where it has them apart, such as BaseCharm and OwnCritDamage.
    /// Equipped lists are joined into one row of ids, without levels, which stand in Learned.
    /// </summary>
    public static SavedUnit Of(Unit unit) => new()
    {
        Id = unit.Id,
        GivenName = unit.GivenName,
        Portrait = unit.Portrait,
        Gender = unit.Gender,
        IsHero = unit.IsHero,
        IsAncestor = unit.IsAncestor,
        IsKeeper = unit.IsKeeper,
        IsHeir = unit.IsHeir,
        IsFielded = unit.IsFielded,
        ParentId = unit.ParentId,
        Faction = unit.Faction,
        HomeFactionIndex = unit.HomeFactionIndex,
        Rank = unit.Rank,
        Level = unit.Level,
        Experience = unit.Experience,
        Grade = unit.Grade,
        Hp = unit.Hp,
        Stats = unit.Core,
        Growth = unit.Growth,
        Ratings = [unit.Accuracy, unit.Evasion, unit.CritChance, unit.DefenceIgnore, unit.Penetration, unit.OwnCritDamage],
        Masteries = unit.Masteries,
        MasteryGrowth = unit.MasteryGrowth,
        BornMasteries = unit.BornMasteries,
        Vigour = unit.Vigour,
        ElixirsTaken = unit.ElixirsTaken,
        ElixirLimit = unit.ElixirLimit,
        Charm = unit.BaseCharm,
        Goodwill = unit.Goodwill,
        BusyUntil = unit.BusyUntil,
        Ally = [unit.OwnAllyBonusKind, unit.AllyBonusLevel],
        Learned = [.. unit.AllLearned.Select(skill => new SavedSkill(skill.TextId, skill.Level))],
        Equipped = [.. unit.Equipped.SelectMany(list => list).Select(skill => skill.TextId)],
        Bags = OwnsAnything(unit.Inventory) ? unit.Inventory.Save() : null,
    };

    /// <summary>Gives the unit everything but skills and bags. What is missing stays as its template made it.</summary>
    public void CopyTo(Unit unit)
    {
        unit.IsHero = IsHero;
        unit.IsAncestor = IsAncestor;
        unit.IsKeeper = IsKeeper;
        unit.IsHeir = IsHeir;
        unit.IsFielded = IsFielded;
        // Copied even when absent, as are ParentId and Faction below: null clears what the unit
        // had.
        unit.GivenName = GivenName;
        unit.Portrait = Portrait ?? unit.Portrait;
        unit.Gender = Gender ?? unit.Gender;
        unit.ParentId = ParentId;
        unit.Faction = Faction;
        // -1 is let through as well as the indexes of the main factions. An absent or other value
        // fails the pattern and keeps the unit's own.
        unit.HomeFactionIndex = HomeFactionIndex is >= -1 and < GameConstants.MainFactionCount ? HomeFactionIndex.Value : unit.HomeFactionIndex;
        unit.Rank = Math.Max(0, Rank ?? 0);
        // An absent or too low level becomes 1, and one above MaxLevel is held there.
        unit.Level = Math.Clamp(Level ?? 1, 1, GameConstants.MaxLevel);
        unit.Experience = Math.Max(0, Experience ?? 0);
        unit.Grade = Math.Clamp(Grade ?? unit.Grade, 0, 9);
        unit.Growth = Growth ?? unit.Growth;
        // Taken whole or not at all: a list of any other length leaves all six ratings as they
        // were.
        if (Ratings is { Length: 6 })
        {
            unit.Accuracy = Ratings[0];
            unit.Evasion = Ratings[1];
            unit.CritChance = Ratings[2];
            unit.DefenceIgnore = Ratings[3];
            unit.Penetration = Ratings[4];
            unit.OwnCritDamage = Ratings[5];
        }

        // Absent growth becomes zero for each weapon, not the template's. Masteries are assigned
        // after this call, so saved ones have the last word.
        unit.SetMasteryGrowth(MasteryGrowth ?? default);
        unit.Masteries = Masteries ?? unit.Masteries;
        unit.BornMasteries = BornMasteries ?? unit.BornMasteries;
        unit.Vigour = Vigour ?? unit.Vigour;
        unit.ElixirsTaken = ElixirsTaken ?? 0;
        unit.ElixirLimit = ElixirLimit ?? unit.ElixirLimit;
        unit.BaseCharm = Charm ?? unit.BaseCharm;
        unit.Goodwill = Goodwill ?? 0;
        unit.BusyUntil = BusyUntil ?? 0;
        if (Ally is { Length: 2 })
            (unit.AllyBonusKind, unit.AllyBonusLevel) = (Ally[0], Ally[1]);

        // Comes last, when level, growth and masteries are in place. Without saved stats it starts
        // from FirstStats, and absent hit points are handed on as null.
        unit.Restore(Stats ?? unit.FirstStats, Hp);
    }

    /// <summary>
    /// Adds up five lists, so a single piece in one of them is enough to have the bags saved.
    /// </summary>
    private static bool OwnsAnything(Inventory bags) =>
        bags.Bag.Count + bags.Store.Count + bags.Materials.Count + bags.SkillBooks.Count + bags.Consumables.Count > 0;
}
