using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>All read-only tables of the game, loaded once when the program starts.</summary>
public sealed class Catalogues
{
    public required SkillCatalogue Skills { get; init; }

    public required ItemCatalogue Items { get; init; }

    public required UnitTemplates Units { get; init; }

    public required OpponentTables Opponents { get; init; }

    public required FactionCatalogue Factions { get; init; }

    public required ArenaCatalogue Arenas { get; init; }

    public required PlaceCatalogue Places { get; init; }

    public required EventCatalogue Events { get; init; }

    public required TreasureTable Treasures { get; init; }

    /// <summary>What the stall sells for jade.</summary>
    public required IReadOnlyList<DailyGood> DailyGoods { get; init; }

    /// <summary>Heroes to fight until friends have sent some.</summary>
    public required IReadOnlyList<DuelGuest> Guests { get; init; }

    /// <summary>What the travelling party can be offered.</summary>
    public required PartyGoods PartyGoods { get; init; }

    /// <summary>The ring road that it travels.</summary>
    public required RouteTable Route { get; init; }

    /// <summary>What the hero stands on when he has just come in there.</summary>
    public Terrain EntranceTo(string? place) => place is not null && Places.Find(place) is { Arena: var arena }
        ? Arenas[arena].Areas.First(area => area.At == Arenas.Entrance.Id).Terrain
        : Terrain.OpenGround;

    /// <summary>Makes people as they grow in one life.</summary>
    public UnitCatalogue UnitsFor(LifeTerms terms) => new(Units, Skills, Items, terms);

    /// <summary>Reads and checks every table; a fault stops the start.</summary>
    public static Catalogues Load()
    {
        CountTexts();
        var skills = new SkillCatalogue();
        var items = new ItemCatalogue(skills);
        var units = UnitTemplates.Load(skills, items);
        var arenas = ArenaCatalogue.Load();
        var places = PlaceCatalogue.Load(units, items, arenas);
        var opponents = OpponentTables.Load(units);
        var partyGoods = PartyGoods.Load(items);
        return new Catalogues
        {
            Skills = skills,
            Items = items,
            Units = units,
            Opponents = opponents,
            DailyGoods = DailyGood.Load(items),
            Guests = DuelGuest.Load(),
            Factions = FactionCatalogue.Load(skills, units),
            Arenas = arenas,
            Places = places,
            Events = EventCatalogue.Load(items, units, places),
            Treasures = TreasureTable.Load(items),
            PartyGoods = partyGoods,
            Route = RouteTable.Load(units, items, opponents, places, partyGoods),
        };
    }

    /// <summary>One for each rank, place or step, in whatever language.</summary>
    private static void CountTexts()
    {
        TextList.Check(nameof(ContestTexts.Places), TextList.Words(ContestTexts.Places), FactionIds.Main.Count);
        TextList.Check(nameof(ContestTexts.Benches), TextList.Words(ContestTexts.Benches), GameConstants.TopRank);
        TextList.Check(nameof(GoalTexts.Benches), TextList.Words(GoalTexts.Benches), GoalBoard.Levels);
        TextList.Check(nameof(GoalTexts.PlaceSizes), TextList.Words(GoalTexts.PlaceSizes), GoalBoard.Levels);
        TextList.Check(nameof(GauntletTexts.Greetings), TextList.Paragraphs(GauntletTexts.Greetings), Gauntlet.Steps);
        TextList.Check(nameof(EventTexts.Greetings), TextList.Words(EventTexts.Greetings), Enum.GetValues<DayPart>().Length);
        TextList.Check(nameof(EventTexts.OrdinalEndings), TextList.Words(EventTexts.OrdinalEndings), 10);
    }
}
