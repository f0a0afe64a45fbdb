using System.Text.Json;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Roster;

/// <summary>Makes people, beasts and things for one life of the valley.</summary>
public sealed class UnitCatalogue(UnitTemplates templates, SkillCatalogue skills, ItemCatalogue items, LifeTerms terms)
{
    /// <summary>Beyond this, nobody but a damaged save has made an ancestor.</summary>
    private const int MostOfAnAttribute = 15000;

    private int strangers;

    public UnitTemplates Templates => templates;

    /// <summary>
    /// Somebody new: "unit.borrack", or "unit.borrack-2" for another one of the kind.
    /// It belongs to the faction that is given, else to the one of its row. A newcomer to the valley has learnt nothing yet.
    /// </summary>
    public Unit Create(string id, string? faction = null) => Create(id, faction, isFixed: false);

    /// <summary>One of many without a name: the next one is somebody else.</summary>
    public Unit CreateOneOf(string kind, string? faction = null) => Create(templates.Find(kind) is { Faces: > 1 } ? $"{kind}-{++strangers}" : kind, faction);

    /// <summary>A challenger: has the full strength and all skills of its row, whatever its level.</summary>
    public Unit CreateChallenger(string id) => Create(id, faction: null, isFixed: true);

    /// <summary>Writes the unit into a larger document.</summary>
    public static void Write(Utf8JsonWriter json, Unit unit) =>
        JsonSerializer.Serialize(json, SavedUnit.Of(unit), RosterJson.Default.SavedUnit);

    public JsonElement Save(Unit unit) => JsonSerializer.SerializeToElement(SavedUnit.Of(unit), RosterJson.Default.SavedUnit);

    /// <summary>Reads a saved unit; what nobody knows any more is logged and left out. None when the unit itself is unknown.</summary>
    public Unit? Load(JsonElement saved, ILog log)
    {
        var record = Salvage.Read(saved, RosterJson.Default.SavedUnit, "A saved unit", log);
        if (record?.Id is not { } id || templates.Find(id) is not { } row)
        {
            log.Write($"A saved unit was left out: nobody knows '{record?.Id}'.");
            return null;
        }

        foreach (var entry in record.Unknown?.Keys ?? Enumerable.Empty<string>())
            log.Write($"{id}: the entry '{entry}' is unknown and was left out.");

        var unit = Blank(id, row, row.IsFixed, record.Bags is { } bags ? Inventory.Load(bags, items, log) : new Inventory());
        record.CopyTo(unit);
        if (unit.IsHero || unit.IsAncestor)
            unit.Calling = [];

        LoadSkills(unit, record, log);
        if (unit.IsAncestor)
            unit.CapAttributes(MostOfAnAttribute);

        return unit;
    }

    private Unit Create(string id, string? faction, bool isFixed)
    {
        var row = templates.Find(id) ?? throw new ArgumentException($"There is no unit '{id}'.", nameof(id));
        isFixed |= row.IsFixed;
        var unit = Blank(id, row, isFixed, new Inventory());
        unit.Faction = faction ?? row.Faction;
        unit.Rank = row.Rank;
        unit.SetCoreStats(unit.FirstStats);
        if (faction == FactionIds.Newcomer)
            unit.Calling = [];
        else
            unit.SetMasteryGrowth(row.Masteries);

        foreach (var portion in row.Bag)
            unit.Inventory.AddById(items, portion.ItemId!, portion.Count);

        unit.RaiseLevel(row.Level);
        unit.RebuildSkills();
        return unit;
    }

    /// <summary>What the row says and no save has to repeat.</summary>
    private Unit Blank(string id, UnitTemplate row, bool isFixed, Inventory inventory) => new()
    {
        Id = id,
        TemplateId = row.Id,
        Terms = terms,
        Inventory = inventory,
        IsFixed = isFixed,
        FirstStats = isFixed ? row.Stats ?? Unit.StandardStats : Unit.StandardStats,
        Calling = [.. row.Skills.Select(skill => skills.MakeSkill(skill, row.SkillLevel))],
        KindName = row.Name,
        Title = row.Title,
        Epithet = row.Epithet,
        Line = row.Line,
        Portrait = row.PortraitOf(id),
        Gender = row.Gender,
        Kind = row.Kind,
        Grade = row.Grade,
        Growth = row.Growth,
        BaseCharm = row.Charm,
        AllyBonusKind = row.Ally[0],
        AllyBonusLevel = row.Ally[1],
        Accuracy = row.Ratings[0],
        Evasion = row.Ratings[1],
        CritChance = row.Ratings[2],
        DefenceIgnore = row.Ratings[3],
        Penetration = row.Ratings[4],
        FigureScale = row.FigureScale,
        LooksHuman = row.LooksHuman,
        FigureOffset = row.FigureOffset,
        Reach = row.Reach,
        StrikeEffect = row.StrikeEffect,
        GiftTaste = templates.FindTaste(row.Taste),
        Drops = row.Drops,
    };

    private void LoadSkills(Unit unit, SavedUnit record, ILog log)
    {
        foreach (var saved in (record.Learned ?? []).OfType<SavedSkill>())
        {
            if (skills.TryFind(saved.Id, out var skill))
                unit.LearnSkill(new Skill(skill, saved.Level));
            else
                log.Write($"{unit.Id}: nobody knows the skill '{saved.Id}' any more.");
        }

        if (record.Equipped is { } equipped)
            unit.Equip(equipped);
    }
}
