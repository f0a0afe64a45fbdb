/*
 * Checks each row of the skill table for a usable name, a text id that follows from the name, and
 * an oil in the item table.
 */
using Mistvale.Skills;

namespace Mistvale.Tests.Skills;

public class SkillCatalogueTests
{
    private readonly SkillCatalogue skills = new();

    [Fact]
    public void EverySkillHasANameOfItsOwn()
    {
        var names = skills.Rows.Select(row => row.Name).ToList();

        Assert.Equal(names.Count, names.Distinct(StringComparer.OrdinalIgnoreCase).Count());
        Assert.All(names, name =>
        {
            Assert.InRange(name.Length, 4, 26);
            Assert.InRange(name.Split(' ').Length, 1, 5);
        });
    }

    [Fact]
    public void IdsAreMadeFromTheNames()
    {
        Assert.Equal("skill.shut-the-gate", skills[SkillId.ShutTheGate].TextId);
        Assert.All(skills.Rows, row =>
        {
            var name = row.Name.ToLowerInvariant().Replace("’", "").Replace(' ', '-');
            // Only a leading "the-" is cut; the one inside "shut-the-gate" stays. Renaming a skill
            // thus changes its TextId.
            Assert.Equal("skill." + (name.StartsWith("the-") ? name[4..] : name), row.TextId);
            Assert.True(skills.TryFind(row.TextId, out var found) && found.Id == row.Id);
        });
    }

    /// <summary>
    /// Learning skills are left out, so a new one needs no oil.
    /// </summary>
    [Fact]
    public void EveryBreakthroughHasItsOil() =>
        Assert.All(skills.Rows.Where(row => row.Category != SkillCategory.Learning), row =>
            Assert.NotNull(TestWorld.Catalogues.Items.Find(new Skill(row).BreakthroughOil!)));
}
