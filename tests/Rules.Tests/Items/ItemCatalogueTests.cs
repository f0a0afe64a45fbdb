using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;

namespace Mistvale.Tests.Items;

public sealed class ItemCatalogueTests
{
    private static readonly SkillCatalogue Skills = new();
    private static readonly ItemCatalogue Catalogue = new(Skills);

    /// <summary>A weapon without the numbers of its style is a stick.</summary>
    [Fact]
    public void EveryWeaponHasWhatItsStyleLivesOn() => Assert.Empty(Catalogue.Weapons.OfType<Weapon>().Where(weapon => weapon switch
    {
        ThrownWeapon thrown => thrown.Effect != ThrownEffect.Plain && thrown.Dose < 1,
        { Kind: ItemKind.Sabre } => weapon.Thirst < 1 || weapon.PerfectShare <= 0,
        { Kind: ItemKind.Maul } => weapon.SideShare <= 0,
        { Kind: ItemKind.Chain } => weapon.Chance < 1 || weapon.Weakness < 1 || weapon.DefenceTaken < 1 || weapon.DefenceShare <= 0,
        { Kind: ItemKind.Fan } => weapon.Chance < 1 || weapon.HealShare <= 0 || weapon.AttributeShare <= 0,
        { Kind: ItemKind.Lance } => weapon.Chance < 1,
        { Kind: ItemKind.Bow } => weapon.Drift < 1 || weapon.Graze < 1,
        _ => true,
    }).Select(weapon => weapon.Id));

    [Fact]
    public void EverybodyGetsACopyOfHisOwn()
    {
        var bow = Catalogue.Make("item.hedge-bow")!;
        bow.Count = 7;
        Assert.Equal(1, Catalogue.Make("item.hedge-bow")!.Count);
    }

    [Fact]
    public void NoTwoItemsReadAlike()
    {
        Assert.Empty(Catalogue.All.GroupBy(item => item.Name).Where(group => group.Count() > 1).Select(group => group.Key));
        Assert.Empty(Catalogue.All.GroupBy(item => item.Description).Where(group => group.Count() > 1).Select(group => group.Key));
    }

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
