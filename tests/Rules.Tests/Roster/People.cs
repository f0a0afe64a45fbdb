/*
 * Loads the catalogues once for the tests that share them and makes plain units with known
 * numbers.
 */
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Roster;

/// <summary>People to test with.</summary>
internal static class People
{
    /// <summary>
    /// Static initialisers run from top to bottom, and each catalogue below is built from those
    /// above it, so the order must stay.
    /// </summary>
    public static SkillCatalogue Skills { get; } = new();

    public static ItemCatalogue Items { get; } = new(Skills);

    public static UnitTemplates Templates { get; } = UnitTemplates.Load(Skills, Items);

    public static UnitCatalogue Catalogue { get; } = new(Templates, Skills, Items, new LifeTerms());

    /// <summary>Somebody plain, with the same number for all four attributes.</summary>
    public static Unit Somebody(int maxHp = 100, int attributes = 100, bool isHero = false)
    {
        var unit = new Unit { Id = "unit.somebody", TemplateId = "unit.somebody", IsHero = isHero };
        unit.SetCoreStats(new CoreStats(maxHp, attributes, attributes, attributes, attributes));
        return unit;
    }
}
