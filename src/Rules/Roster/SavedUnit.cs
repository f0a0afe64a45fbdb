using System.Text.Json;
using System.Text.Json.Serialization;
using Mistvale.Core;
using Mistvale.Items;

namespace Mistvale.Roster;

/// <summary>
/// A unit as a save keeps it. What its template tells is left out, and so is worn gear: that lies with the rest of it.
/// Every entry may be missing.
/// </summary>
internal sealed record SavedUnit
{
    public string? Id { get; init; }

    public string? GivenName { get; init; }

    public string? Portrait { get; init; }

    public Gender? Gender { get; init; }

    public bool IsHero { get; init; }

    public bool IsKey { get; init; }

    public bool IsHeir { get; init; }

    public bool IsFielded { get; init; }

    public string? ParentId { get; init; }

    public string? Faction { get; init; }

    public int? HomeFactionIndex { get; init; }

    public int? Rank { get; init; }

    public int? Level { get; init; }

    public int? Experience { get; init; }

    public int? Grade { get; init; }

    public int? Hp { get; init; }

    public CoreStats? Stats { get; init; }

    public CoreStats? Growth { get; init; }

    /// <summary>Accuracy, evasion, critical chance, defence ignored, penetration, critical damage.</summary>
    public int[]? Ratings { get; init; }

    public Masteries? Masteries { get; init; }

    public Masteries? MasteryGrowth { get; init; }

    public Masteries? BornMasteries { get; init; }

    public int? Vigour { get; init; }

    public int? ElixirsTaken { get; init; }

    public int? ElixirLimit { get; init; }

    public int? Charm { get; init; }

    public int? Goodwill { get; init; }

    public int? BusyUntil { get; init; }

    /// <summary>Kind and level of the help that it lends.</summary>
    public int[]? Ally { get; init; }

    /// <summary>What it knows, with levels, in the order in which it learnt it.</summary>
    public SavedSkill[]? Learned { get; init; }

    /// <summary>Which of these it carries into a fight.</summary>
    public string[]? Equipped { get; init; }

    public JsonElement? Bags { get; init; }

    /// <summary>Entries that nobody knows any more.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement>? Unknown { get; init; }

    public static SavedUnit Of(Unit unit) => new()
    {
        Id = unit.Id,
        GivenName = unit.GivenName,
        Portrait = unit.Portrait,
        Gender = unit.Gender,
        IsHero = unit.IsHero,
        IsKey = unit.IsKey,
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
        Ratings = [unit.BaseAccuracy, unit.BaseEvasion, unit.BaseCritChance, unit.BaseDefenceIgnore, unit.BasePenetration, unit.BaseCritDamage],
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
        unit.IsKey = IsKey;
        unit.IsHeir = IsHeir;
        unit.IsFielded = IsFielded;
        unit.GivenName = GivenName;
        unit.Portrait = Portrait ?? unit.Portrait;
        unit.Gender = Gender ?? unit.Gender;
        unit.ParentId = ParentId;
        unit.Faction = Faction;
        unit.HomeFactionIndex = HomeFactionIndex is >= -1 and < GameConstants.MainFactionCount ? HomeFactionIndex.Value : unit.HomeFactionIndex;
        unit.Rank = Math.Max(0, Rank ?? 0);
        unit.Level = Math.Clamp(Level ?? 1, 1, GameConstants.MaxLevel);
        unit.Experience = Math.Max(0, Experience ?? 0);
        unit.Grade = Math.Clamp(Grade ?? unit.Grade, 0, 9);
        unit.Growth = Growth ?? unit.Growth;
        if (Ratings is { Length: 6 })
        {
            unit.BaseAccuracy = Ratings[0];
            unit.BaseEvasion = Ratings[1];
            unit.BaseCritChance = Ratings[2];
            unit.BaseDefenceIgnore = Ratings[3];
            unit.BasePenetration = Ratings[4];
            unit.BaseCritDamage = Ratings[5];
        }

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

        unit.Restore(Stats ?? unit.FirstStats, Hp);
    }

    private static bool OwnsAnything(Inventory bags) =>
        bags.Bag.Count + bags.Store.Count + bags.Materials.Count + bags.SkillBooks.Count + bags.Consumables.Count > 0;
}
