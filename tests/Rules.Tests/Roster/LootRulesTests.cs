/*
 * Checks which loot tier a unit earns, what it is given to carry, and what a contest lends it.
 * Someone makes a bare unit, and each test sets what its rule depends on. A fixed seed keeps the
 * rolls the same from run to run.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Roster;

public sealed class LootRulesTests
{
    private static readonly SkillCatalogue Skills = new();
    private static readonly ItemCatalogue Items = new(Skills);

    /// <summary>
    /// Most rows stand in pairs on either side of a border: at rank 0, level 9 gives -1 and level
    /// 10 gives 0; at rank 2 and level 110, grade 5 gives 2 and grade 6 gives 3.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 0, -1)]
    [InlineData(0, 10, 0, 0)]
    [InlineData(0, 30, 0, 1)]
    [InlineData(2, 110, 6, 3)]
    [InlineData(2, 110, 5, 2)]
    [InlineData(1, 35, 0, 1)]
    [InlineData(1, 34, 0, 0)]
    public void BetterPeopleCarryBetterThings(int rank, int level, int grade, int tier)
    {
        var unit = Someone();
        (unit.Rank, unit.Grade) = (rank, grade);
        unit.RaiseLevel(level);

        Assert.Equal(tier, LootRules.LootTierOf(unit));
    }

    [Fact]
    public void AFighterComesWithAWeaponForEachMoveAndIsDressedOnce()
    {
        var unit = Someone();
        unit.RaiseLevel(12);
        unit.LearnSkill(Skills.MakeSkill(Skills.MovesOf(FightingStyle.Sabre).First().Id));
        var rules = new LootRules(Items, runCount: 4, new RandomSource(3));

        rules.FillLoot(unit);
        var carried = unit.Inventory.Bag.Select(item => item.ToString()).ToList();
        // Filling a second time must add nothing, so the bag is noted in between.
        rules.FillLoot(unit);

        Assert.Single(unit.Inventory.Bag, item => item is Weapon { Kind: ItemKind.Sabre, Count: 3 });
        Assert.IsType<Shield>(unit.Inventory.FirstShield);
        Assert.Equal(carried, unit.Inventory.Bag.Select(item => item.ToString()));
    }

    [Fact]
    public void AContestHandsOutOneKindOfWeapon()
    {
        var unit = Someone();
        var rules = new LootRules(Items, runCount: 30, new RandomSource(3));
        var loan = rules.LoanFor(unit, ItemKind.Fan);

        Assert.Equal((ItemKind.Fan, 15), Assert.Single(loan) switch { var item => (item.Kind, item.Count) });
    }

    private static Unit Someone() => new() { Id = "unit.somebody", TemplateId = "unit.somebody", Faction = FactionIds.CopperToll };
}
