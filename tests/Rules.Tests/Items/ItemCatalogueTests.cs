/*
 * Checks the catalogue as a whole: weapons have the values their kind needs, no name or
 * description appears twice, and rewards keep to the grade and kind asked for. It is built once
 * from the skill catalogue and shared by the tests, so a test that changes an item should take its
 * own from Make.
 */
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
        // If Make handed out one shared object, this 7 would show up in the next bow, and in every
        // bag that holds one.
        bow.Count = 7;
        Assert.Equal(1, Catalogue.Make("item.hedge-bow")!.Count);
    }

    [Fact]
    public void NoTwoItemsReadAlike()
    {
        // Keeps the groups with more than one item, so that a failure names the repeated text.
        Assert.Empty(Catalogue.All.GroupBy(item => item.Name).Where(group => group.Count() > 1).Select(group => group.Key));
        Assert.Empty(Catalogue.All.GroupBy(item => item.Description).Where(group => group.Count() > 1).Select(group => group.Key));
    }

    [Fact]
    public void RewardsAreOfTheKindAndTheGradeThatWasPromised()
    {
        var random = new RandomSource(1);
        for (var grade = 1; grade <= 4; grade++)
        {
            foreach (var kind in (ItemKind[])[ItemKind.Bow, ItemKind.Sabre, ItemKind.Maul, ItemKind.Chain, ItemKind.Fan, ItemKind.Lance])
            {
                // Each grade and kind must offer exactly two weapons, and fifty draws are plenty
                // to see both. Whoever adds a third to one of them has to change the 2 below.
                var weapons = Enumerable.Range(0, 50).Select(_ => Catalogue.DrawReward(grade, random, kind)).Distinct().ToList();
                Assert.Equal(2, weapons.Count);
                Assert.All(weapons, weapon => Assert.Equal((grade, kind), (weapon.Grade, weapon.Kind)));
            }
        }
    }
}
