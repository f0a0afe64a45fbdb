using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Items;

public sealed class ItemCatalogueTests
{
    private static readonly SkillCatalogue Skills = new();
    private static readonly ItemCatalogue Catalogue = new(Skills);

    [Fact]
    public void RowsKeepTheirDefaultsAndTheirNumbers()
    {
        var bow = Assert.IsType<Weapon>(Catalogue.Make("item.hedge-bow"));
        Assert.Equal((ItemKind.Bow, 1, 3600, 100, 20, 50, 30), (bow.Kind, bow.Grade, bow.Price, bow.AttackBonus, bow.DefenceIgnorePercent, bow.Power, bow.Power2));
        Assert.True(bow.IsCarried);
        Assert.Empty(bow.Recipe);

        Assert.False(Catalogue.Find("item.ramshorn-tin")!.IsCarried);
        Assert.Null(Catalogue.Find("item.Hedge-Bow"));
        Assert.NotSame(bow, Catalogue.Make("item.hedge-bow"));
    }

    [Fact]
    public void NoTwoItemsReadAlike()
    {
        Assert.Empty(Catalogue.All.GroupBy(item => item.Name).Where(group => group.Count() > 1).Select(group => group.Key));
        Assert.Empty(Catalogue.All.GroupBy(item => item.Description).Where(group => group.Count() > 1).Select(group => group.Key));
    }

    [Fact]
    public void EverySkillThatBreaksThroughFindsItsOil() =>
        Assert.Empty(Skills.Rows.Select(row => new Skill(row)).Where(skill => skill.BreakthroughOil is { } oil && Catalogue.Find(oil) is null).Select(skill => skill.BreakthroughOil));

    [Fact]
    public void RewardsComeFromTheirTier()
    {
        var random = new RandomSource(1);
        for (var tier = 0; tier < 3; tier++)
        {
            var weapons = Enumerable.Range(0, 200).Select(_ => Catalogue.RandomWeapon(tier, random)).Distinct().ToList();
            Assert.Equal(12, weapons.Count);
            Assert.All(weapons, id => Assert.Equal(tier + 1, Catalogue.Find(id)!.Grade));
        }

        Assert.Equal(1, Catalogue.Find(Catalogue.RandomShield(7, random))!.Grade);
    }
}
