/*
 * Pins the numbers of skills: values by level, what the grade decides, the lore for the next
 * level, and the bonuses that return after breakthroughs. Skills are made from one catalogue, and
 * Values feeds its rows to the first test as functions, so that each row can pick the property it
 * is about.
 */
using Mistvale.Skills;

namespace Mistvale.Tests.Skills;

public class SkillTests
{
    private readonly SkillCatalogue skills = new();

    /// <summary>Numbers worked out by hand, at the first level, after the first breakthrough is due, and at the last.</summary>
    public static TheoryData<SkillId, Func<SkillValues, int>, int, int, int> Values => new()
    {
        { SkillId.ShutTheGate, values => values.AmountA, 200, 520, 1120 },
        { SkillId.InterestOnInterest, values => values.ChainCount, 1, 2, 4 },
        { SkillId.ARoundForTheHouse, values => values.PercentB, 11, 21, 41 },
        { SkillId.KilnHasOpinions, values => values.AmountC, 5, 6, 8 },
        { SkillId.KilnHasOpinions, values => values.PercentB, 20, 48, 97 },
        { SkillId.SayHelloToEveryone, values => values.AmountA, 290, 240, 150 },
        { SkillId.EverybodySitDown, values => values.AmountA, 1, 3, 7 },
        { SkillId.Thumbprint, values => values.AmountB, 1, 2, 5 },
        { SkillId.HotAndCold, values => values.PercentA, -47, -32, -5 },
        { SkillId.NeedsALittleRoom, values => values.AmountA, 47, 32, 5 },
        { SkillId.YawnsAndOthersFollow, values => values.PercentA, 21, 33, 56 },
        { SkillId.SulksBetweenStorms, values => values.AmountA, 5, 36, 93 },
    };

    /// <summary>
    /// Not every value rises: SayHelloToEveryone falls from 290 to 150, and HotAndCold climbs from
    /// −47 towards zero.
    /// </summary>
    [Theory]
    [MemberData(nameof(Values))]
    public void ValuesGrowWithTheLevel(SkillId id, Func<SkillValues, int> value, int atOne, int atSix, int atFifteen) =>
        Assert.Equal([atOne, atSix, atFifteen], new[] { 1, 6, 15 }.Select(level => value(skills.MakeSkill(id, level).Values)));

    /// <summary>
    /// Price is a tenth of the worth for four of the rows, but a fifteenth for GrandmothersAdvice:
    /// 130000 / 15, cut to 8666.
    /// </summary>
    [Theory]
    [InlineData(SkillId.ShutTheGate, 10000, 1000, 1000, 1)]
    [InlineData(SkillId.AllAccountsAreSettled, 126000, 12600, 5060, 68)]
    [InlineData(SkillId.InterestOnInterest, 50000, 5000, 2400, 18)]
    [InlineData(SkillId.GrandmothersAdvice, 130000, 8666, 5200, 70)]
    [InlineData(SkillId.FirstReadingOfTheRain, 3000, 300, 100, 100)]
    public void GradeSetsWorthPriceChargeAndLevel(SkillId id, int worth, int price, int charge, int level)
    {
        var row = skills[id];

        Assert.Equal((worth, price, charge, level), (row.Worth, row.Price, row.ChargeNeeded, row.RequiredLevel));
    }

    /// <summary>
    /// Fractions are cut, not rounded: half of 1841 is 920.5 and costs 920.
    /// </summary>
    [Theory]
    [InlineData(SkillId.ShutTheGate, 1, 0f, 1841)]
    [InlineData(SkillId.ShutTheGate, 1, 0.5f, 920)]
    [InlineData(SkillId.EverybodySitDown, 1, 0f, 64435)]
    [InlineData(SkillId.GrandmothersAdvice, 2, 0f, 4700)]
    public void TheNextLevelCostsLore(SkillId id, int level, float discount, int lore) =>
        Assert.Equal(lore, skills.MakeSkill(id, level).UpgradeCost(discount));

    [Fact]
    public void BonusesComeAgainAfterEachBreakthrough()
    {
        var move = skills.MakeSkill(SkillId.LateFee);
        var advice = skills.MakeSkill(SkillId.BailiffsWhisper, 4);

        // The bonuses of both skills are summed into one record, so a change to either row shows
        // here.
        Assert.Equal(new(Attack: 60, Spirit: 20, SabreMastery: 21), SkillBonuses.Of([move, advice]));

        // Level 6 is where the breakthrough falls due, but the second set of bonuses comes only
        // with level 7.
        move.Level = 6;
        Assert.Equal((true, 1, "item.grey-sabre-oil"), (move.NeedsBreakthrough, move.BonusSets, move.BreakthroughOil));

        move.Level = 7;
        Assert.Equal((false, 2), (move.NeedsBreakthrough, move.BonusSets));
    }

    [Fact]
    public void NoSkillRisesAboveTheLastLevel()
    {
        var skill = skills.MakeSkill(SkillId.LateFee, 15);

        // The setter itself holds the level at 15, without throwing.
        skill.Level = 16;

        Assert.Equal((15, true), (skill.Level, skill.IsMastered));
    }
}
