/*
 * Pins how a Unit grows: what each level costs in experience, how AddExp turns a gain into levels,
 * and how RaiseLevel and ResetToLevel work the stats out. Growth, Terms and Faction are set before
 * the call that changes the level, because the stats are derived during that call.
 */
using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.Tests.Roster;

public class UnitGrowthTests
{
    /// <summary>
    /// The first two rows fit 80 more per level, so level 2 costs 380 + 80 = 460, the figure the
    /// next test counts with.
    /// </summary>
    [Theory]
    [InlineData(1, 380)]
    [InlineData(19, 1820)]
    [InlineData(20, 4500)]
    [InlineData(39, 8300)]
    [InlineData(100, 60500)]
    public void EachLevelAsksForMore(int level, int experience) => Assert.Equal(experience, Unit.ExpForLevel(level));

    /// <summary>
    /// Exactly 380 lifts level 1, but 840 in one gain stops at level 2 with the whole 460 in hand,
    /// and one point more makes level 3 with 1 left. Whatever is left over at level 120 is dropped.
    /// </summary>
    [Theory]
    [InlineData(379, 1, 379)]
    [InlineData(380, 2, 0)]
    [InlineData(380 + 460, 2, 460)]
    [InlineData(380 + 461, 3, 1)]
    [InlineData(int.MaxValue, 120, 0)]
    public void TheHeroRisesByExperience(int gained, int level, int left)
    {
        var hero = People.Somebody(isHero: true);

        Assert.Equal(level - 1, hero.AddExp(gained));
        Assert.Equal((level, left), (hero.Level, hero.Experience));
    }

    [Fact]
    public void TheFallenAndThoseWhoAreNoHeroLearnNothingFromExperience()
    {
        var fallen = People.Somebody(isHero: true);
        fallen.Hp = 0;

        Assert.Equal(0, fallen.AddExp(1000));
        Assert.Equal(0, People.Somebody().AddExp(1000));
    }

    [Theory]
    [InlineData(119, 1_000_000, 71_900)]
    [InlineData(119, 1000, 1000)]
    [InlineData(120, 1000, 0)]
    public void TheLastLevelTakesNoMoreExperience(int level, int offered, int taken)
    {
        var hero = People.Somebody(isHero: true);
        hero.Level = level;

        Assert.Equal(taken, hero.ExpForLevels(offered));
    }

    [Fact]
    public void WhatFitsBeforeTheLastLevelLeadsToIt()
    {
        var hero = People.Somebody(isHero: true);
        hero.Level = 117;

        // The capped sum must carry the hero through the last three levels to 120, not strand him
        // at 119 with a full bar.
        hero.AddExp(hero.ExpForLevels(1_000_000));

        Assert.Equal((120, 0), (hero.Level, hero.Experience));
    }

    [Fact]
    public void EachLevelMakesTheHeroBetterAtEverything()
    {
        var hero = People.Somebody(isHero: true);
        hero.Growth = new CoreStats(100, 9, 8, 7, 6);
        var (before, gain) = (hero.Core, hero.NextGrowth);

        // 841 buys two levels, hence the growth read beforehand is added twice.
        hero.AddExp(380 + 461);

        Assert.Equal(before + gain + gain, hero.Core);
        Assert.True(gain is { MaxHp: >= 100, Attack: >= 9, Defence: >= 8, Agility: >= 7, Spirit: >= 6 });
    }

    [Fact]
    public void MembersAreWorkedOutFromTheirNewLevel()
    {
        var unit = People.Somebody();
        unit.Growth = new CoreStats(100, 10, 10, 10, 10);
        var taught = FactionTrait.GrowthOf(null, advanced: false);

        unit.RaiseLevel(40);

        // Without a trait this is 1.2 × (40 × 100 + 1000) = 6000. The starting stats of the unit
        // don't enter the sum.
        Assert.Equal((int)(1.2f * ((40 * (100 + taught.MaxHp)) + 1000)), unit.MaxHp);
        Assert.Equal((int)(1.2f * ((40 * (10 + taught.Attack)) + 160)), unit.Attack);
    }

    [Fact]
    public void HalfGrowthHoldsForTheGreatFactionsAlone()
    {
        var terms = new LifeTerms(FullGrowth: false);
        var member = Grown(terms, FactionIds.CopperToll);
        var robber = Grown(terms, FactionIds.MudKings);

        Assert.Equal(robber.MaxHp / 2, member.MaxHp);
    }

    [Fact]
    public void WithoutAGrowthOfItsOwnAUnitGrowsByShares()
    {
        var unit = People.Somebody(maxHp: 1000, attributes: 100);

        unit.RaiseLevel(3);

        // From level 1 to 3 are two steps of 200 and 15, shares of the starting 1000 and 100 that
        // don't compound.
        Assert.Equal((1400, 130), (unit.MaxHp, unit.Attack));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GrowingAnewTwiceGivesTheSameTwice(bool isAncestor)
    {
        var unit = People.Somebody();
        unit.Growth = new CoreStats(100, 10, 10, 10, 10);
        unit.IsAncestor = isAncestor;

        unit.ResetToLevel(30);
        var first = unit.Core;
        // A reset that added to the present stats instead of starting over would show here.
        unit.ResetToLevel(30);

        Assert.Equal(first, unit.Core);
    }

    [Fact]
    public void PowerFollowsEveryChange()
    {
        var unit = People.Somebody(attributes: 100);
        var before = unit.Power;

        unit.AddBaseAttack(300);

        // Attack counts for two thirds in Power: 300 more gives 200.
        Assert.Equal(before + 200, unit.Power);
    }

    private static Unit Grown(LifeTerms terms, string faction)
    {
        var unit = new Unit { Id = "unit.a", TemplateId = "unit.a", Terms = terms, Faction = faction, Growth = new CoreStats(100, 10, 10, 10, 10) };
        unit.RaiseLevel(10);
        return unit;
    }
}
