/*
 * Saves a unit through the catalogue, loads it again and checks that the copy matches, and that
 * damaged entries cost no more than themselves. One test goes over the values of a unit by
 * reflection; others build a particular person and compare the two through Describe. The rest feed
 * the loader JSON written by hand or a number out of range. Complaints stands in for the log, so
 * that tests can count what the loader reports.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Roster;

public class SavedUnitTests
{
    /// <summary>
    /// Left out of the check for saved values. A new public value of a simple type is checked
    /// unless its name is put here or in the list below.
    /// </summary>
    private static readonly string[] ToldByTheTemplate =
    [
        nameof(Unit.Id), nameof(Unit.TemplateId), nameof(Unit.KindName), nameof(Unit.Title), nameof(Unit.Epithet), nameof(Unit.Line), nameof(Unit.Kind),
        nameof(Unit.FigurePicture), nameof(Unit.FigureScale), nameof(Unit.FigureOffset), nameof(Unit.LooksHuman), nameof(Unit.Reach), nameof(Unit.StrikeEffect), nameof(Unit.Scripted),
    ];

    private static readonly string[] ForOneFight =
        [nameof(Unit.MaxHpFactor), nameof(Unit.AttributeFactor), nameof(Unit.MasteryFactor), nameof(Unit.HpLocked)];

    /// <summary>Whoever gives people a new value and forgets to save it hears of it here.</summary>
    [Fact]
    public void EveryValueOfAPersonIsSaved()
    {
        var unit = People.Catalogue.Create("unit.vey");
        // Takes numbers, flags, enums and strings with a public setter. Skills, gear and the bag
        // are no such values and have a test of their own.
        PropertyInfo[] values =
        [
            .. typeof(Unit).GetProperties()
                .Where(value => value.SetMethod is { IsPublic: true } && (value.PropertyType.IsPrimitive || value.PropertyType.IsEnum || value.PropertyType == typeof(string)))
                .ExceptBy([.. ToldByTheTemplate, .. ForOneFight], value => value.Name),
        ];
        foreach (var value in values)
        {
            // Moves each value away from what a fresh unit from the template would have, for
            // otherwise a forgotten one could come back right by chance.
            value.SetValue(unit, value.GetValue(unit) switch
            {
                bool flag => !flag,
                int number => number + 1,
                float number => number + 1,
                Enum => Enum.ToObject(value.PropertyType, 1),
                _ => value.Name,
            });
        }

        unit.Hp -= 3;
        var copy = People.Catalogue.Load(People.Catalogue.Save(unit), new Complaints())!;

        // Name and value are compared together, so a failure says which value was lost.
        Assert.Equal(values.Select(value => $"{value.Name}: {value.GetValue(unit)}"), values.Select(value => $"{value.Name}: {value.GetValue(copy)}"));
    }

    [Fact]
    public void AHeroComesBackWithAllThatItKnowsWearsAndCarries()
    {
        var hero = People.Catalogue.Create("unit.vey", FactionIds.Newcomer);
        hero.IsHero = true;
        // The quote, the underscore and the bar have to come through the save unchanged.
        hero.GivenName = "Vey O'Rowan_the|First";
        hero.Faction = FactionIds.AshenReed;
        hero.Rank = 2;
        hero.Growth = new CoreStats(120, 12, 11, 10, 9);
        hero.AddExp(50_000);
        hero.LearnSkill(People.Skills.MakeSkill(SkillId.HeronWaits, 7));
        hero.LearnSkill(People.Skills.MakeSkill(SkillId.GrandmothersAdvice, 3));
        hero.TrainMastery(FightingStyle.Bow, 33);
        hero.Inventory.AddById(People.Items, "item.hedge-bow", 2);
        hero.BaseCharm = 61;
        hero.Goodwill = -20;
        var pendant = GearFactory.Roll(4, new RandomSource(5));
        hero.Wear(pendant);
        // Set after the pendant is on, as the maximum may depend on what he wears.
        hero.Hp = hero.MaxHp - 1;

        var copy = People.Catalogue.Load(People.Catalogue.Save(hero), new Complaints())!;
        // The pendant isn't part of the saved unit, so the copy has to put it on before the two
        // are compared. His hit points must already have come through the load without it.
        copy.Wear(pendant);

        Assert.Equal(Describe(hero), Describe(copy));
    }

    [Fact]
    public void AMemberOfAFactionComesBackAsStrongAsItWas()
    {
        var unit = People.Catalogue.Create("unit.mudlow-2");
        unit.GivenName = "Rook";
        unit.Growth = new CoreStats(100, 9, 9, 9, 9);
        unit.HomeFactionIndex = 6;
        unit.LevelUpTo(64);

        var copy = People.Catalogue.Load(People.Catalogue.Save(unit), new Complaints())!;

        Assert.Equal(Describe(unit), Describe(copy));
        Assert.Equal("unit.mudlow-2", copy.Portrait);
    }

    /// <summary>
    /// In the second row the level and the stats don't fit, which makes two complaints, while rank
    /// 3 is still read. In the third, the known skill keeps its level 4 beside an unknown one.
    /// </summary>
    [Theory]
    [InlineData("""{"id":"unit.borrack"}""", 0)]
    [InlineData("""{"id":"unit.borrack","level":"high","stats":[1,2],"rank":3}""", 2)]
    [InlineData("""{"id":"unit.borrack","learned":[{"id":"skill.late-fee","level":4},{"id":"skill.juggling"}],"hat":"red"}""", 2)]
    public void DamagedAndUnknownEntriesAreLoggedAndTheRestIsRead(string saved, int complaints)
    {
        var log = new Complaints();

        var unit = People.Catalogue.Load(JsonDocument.Parse(saved).RootElement, log);

        Assert.NotNull(unit);
        Assert.Equal(complaints, log.Lines.Count);
        // The expectation follows from the row: a rank that isn't in the text has to read as 0,
        // and a skill that isn't there as null.
        Assert.Equal(saved.Contains("rank") ? 3 : 0, unit.Rank);
        Assert.Equal(saved.Contains("late-fee") ? 4 : null, unit.FindSkill(SkillId.LateFee)?.Level);
    }

    /// <summary>
    /// An unknown id, no id at all, and something that isn't even an object: each gives null and at
    /// least one complaint, not an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"id":"unit.nobody-knows"}""")]
    [InlineData("""{}""")]
    [InlineData("""[1]""")]
    public void AnUnknownUnitIsLeftOut(string saved)
    {
        var log = new Complaints();

        Assert.Null(People.Catalogue.Load(JsonDocument.Parse(saved).RootElement, log));
        Assert.NotEmpty(log.Lines);
    }

    [Fact]
    public void AnAncestorsImpossibleAttributeIsCutAlone()
    {
        var ancestor = People.Catalogue.Create("unit.vey");
        ancestor.IsAncestor = true;
        ancestor.SetCoreStats(new CoreStats(50_000, 900, 800, 16_000, 700));

        var copy = People.Catalogue.Load(People.Catalogue.Save(ancestor), new Complaints())!;

        // Just the 16,000 is cut, to 15,000. The other attributes and the 50,000 hit points stay
        // as they were.
        Assert.Equal(new CoreStats(50_000, 900, 800, 15_000, 700), copy.Core);
    }

    /// <summary>
    /// Besides the saved JSON it holds numbers that the unit works out, so a copy that saves alike
    /// but fights differently is noticed.
    /// </summary>
    private static string Describe(Unit unit) => new JsonObject
    {
        ["saved"] = JsonNode.Parse(People.Catalogue.Save(unit).GetRawText()),
        ["name"] = unit.FullName,
        ["values"] = string.Join(' ', unit.Hp, unit.MaxHp, unit.Attack, unit.Defence, unit.Agility, unit.Spirit, unit.BowMastery, unit.Power),
    }.ToJsonString();

    private sealed class Complaints : ILog
    {
        public List<string> Lines { get; } = [];

        public void Write(string line) => Lines.Add(line);
    }
}
