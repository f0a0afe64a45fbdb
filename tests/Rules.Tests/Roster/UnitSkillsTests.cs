/*
 * Covers learning, raising, forgetting and regrowing the skills of a Unit. LearnSkill files a
 * skill among the learnt and, where there is room, in one of the Equipped lists; bonuses follow
 * the skill's level and go when it is forgotten. RebuildSkills and LevelUpTo hand out what the
 * Calling allows at the present level.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Skills;

namespace Mistvale.Tests.Roster;

public class UnitSkillsTests
{
    [Fact]
    public void LearntSkillsAreCarriedWhileThereIsRoom()
    {
        var unit = People.Somebody();
        foreach (var id in (ReadOnlySpan<SkillId>)[SkillId.LateFee, SkillId.MoneyBack, SkillId.ExactChange, SkillId.PoorBoxFirst, SkillId.SpitefulAim, SkillId.GrandmothersAdvice])
            Assert.True(unit.LearnSkill(People.Skills.MakeSkill(id)));

        // A skill already known is refused, even when it is offered at a higher level.
        Assert.False(unit.LearnSkill(People.Skills.MakeSkill(SkillId.LateFee, 5)));
        // Six are learnt but only four carried; the other two stay known without a place.
        Assert.Equal([3, 1, 0], unit.Equipped.Select(list => list.Count));
        Assert.Equal(6, unit.LearnedCount);
    }

    [Theory]
    [InlineData(SkillId.PassTheHatRound, 6)]
    [InlineData(SkillId.GrandmothersAdvice, 9)]
    public void AForgottenSkillTakesBackWhatItGave(SkillId id, int level)
    {
        var hero = People.Somebody(isHero: true);
        var before = (hero.MaxHp, hero.Attack, hero.SabreMastery);
        var skill = People.Skills.MakeSkill(id);

        hero.LearnSkill(skill);
        // The loop ends only because RaiseSkill lifts the level each time; the bonuses gained on
        // the way must go as well.
        while (skill.Level < level)
            hero.RaiseSkill(skill);

        Assert.NotEqual(before, (hero.MaxHp, hero.Attack, hero.SabreMastery));
        hero.ForgetSkill(skill);
        Assert.Equal(before, (hero.MaxHp, hero.Attack, hero.SabreMastery));
        Assert.Empty(hero.Equipped.SelectMany(list => list));
    }

    [Fact]
    public void PeopleGrowIntoTheirSkillsAndKeepWhatTheyLearntElsewhere()
    {
        var unit = People.Somebody();
        unit.Calling = [People.Skills.MakeSkill(SkillId.LateFee), People.Skills.MakeSkill(SkillId.InterestOnInterest)];
        unit.LearnSkill(People.Skills.MakeSkill(SkillId.SpitefulAim));

        // InterestOnInterest needs level 18, so it is held back here and given below. SpitefulAim
        // is not in the Calling and has to outlast the rebuilding.
        unit.RebuildSkills();
        Assert.False(unit.Knows(SkillId.InterestOnInterest));

        unit.LevelUpTo(18);
        Assert.True(unit.Knows(SkillId.InterestOnInterest));
        Assert.True(unit.Knows(SkillId.SpitefulAim));
    }

    /// <summary>A life of half growth holds the seven halls back, and nobody else.</summary>
    [Theory]
    [InlineData(FactionIds.CopperToll, true)]
    [InlineData(FactionIds.Outcasts, false)]
    [InlineData("hall.side-gate", false)]
    public void HalfGrowthHoldsOnlyTheSevenHallsBack(string faction, bool isHeldBack)
    {
        int Reached(bool fullGrowth)
        {
            var unit = new UnitCatalogue(People.Templates, People.Skills, People.Items, new LifeTerms(fullGrowth)).Create("unit.jorrack", faction);
            unit.LearnSkill(People.Skills.MakeSkill(SkillId.LateFee));
            unit.ScaleSkills(progress: 8);
            return unit.FindSkill(SkillId.LateFee)!.Level;
        }

        // Only the order of the two levels is compared, so the scaling may be tuned without
        // touching this test.
        Assert.Equal(isHeldBack, Reached(fullGrowth: false) < Reached(fullGrowth: true));
    }
}
