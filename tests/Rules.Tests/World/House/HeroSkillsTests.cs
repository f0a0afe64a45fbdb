/*
 * Checks how the hero raises, carries and forgets skills through HeroSkills. The constructor gives
 * him level 50 and no skills, and Know then teaches what a test needs, so slots and lists hold
 * nothing else. Raising is paid from the lore stock or, at a breakthrough, with oil from the bag.
 * The last test leaves this life aside and works on the hero of a running fight.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.Skills;
using Mistvale.Tests.Battle;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class HeroSkillsTests
{
    private readonly ScriptedPlayer player = new();
    private readonly Playthrough life;
    private readonly HeroSkills skills;

    public HeroSkillsTests()
    {
        life = TestWorld.NewLife(host: TestWorld.Host(player));
        life.Hero.ClearSkills();
        life.Hero.Level = 50;
        skills = new HeroSkills(life);
        // Notices go into the same list as what the player reads, so one search covers both.
        life.Messages.Subscribe<Notice>(notice => player.Read.Add(notice.Text));
    }

    [Fact]
    public void ALevelCostsLoreAndABreakthroughOil()
    {
        var fee = Know(SkillId.LateFee, level: 5);
        var spirit = life.Hero.Spirit;
        // Adds the difference, so the stock is exactly the price of one step and must end at 0.
        life.Progress.Stocks.Add(Stock.Lore, fee.UpgradeCost() - life.Progress.Stocks.Lore, ignoreCap: true);

        skills.Raise(fee);
        Assert.Equal((6, 0, spirit), (fee.Level, life.Progress.Stocks.Lore, life.Hero.Spirit));
        Assert.DoesNotContain(player.Read, text => text.Contains("For good"));
        Assert.Contains(player.Read, text => text.Contains("level 7 takes no lore, but 3 × Grey Sabre Oil"));

        skills.Raise(fee);
        Assert.Equal(6, fee.Level);

        life.Hero.Inventory.AddById(life.Catalogues.Items, "item.grey-sabre-oil", 3);
        skills.Raise(fee);
        // Level 7 is a breakthrough: the three oils are used up and Spirit rises by 20, while the
        // step from 5 to 6 left it alone.
        Assert.Equal((7, spirit + 20), (fee.Level, life.Hero.Spirit));
        Assert.Null(life.Hero.Inventory.Find("item.grey-sabre-oil"));
        Assert.All(player.Read.TakeLast(2), text => Assert.EndsWith("You gain: Spirit +20, Sabre +5%.", text));
    }

    [Fact]
    public void OneQuestionTakesASkillAsFarAsTheLoreLasts()
    {
        var fee = Know(SkillId.LateFee, level: 2);
        // Range(2, 3) yields 2, 3 and 4, the prices of the steps to 3, 4 and 5. The 10 lore on top
        // are too little for another step and remain.
        var price = Enumerable.Range(2, 3).Sum(level => new Skill(fee.Row, level).UpgradeCost());
        life.Progress.Stocks.Add(Stock.Lore, price + 10 - life.Progress.Stocks.Lore, ignoreCap: true);
        player.Quantity = most => most;

        skills.Raise(fee);
        Assert.Equal((5, 10), (fee.Level, life.Progress.Stocks.Lore));
        Assert.DoesNotContain(player.Read, text => text.Contains("Oil"));

        // However much there is of it, no lore replaces the oil.
        life.Progress.Stocks.Add(Stock.Lore, 1_000_000, ignoreCap: true);
        skills.Raise(fee);
        Assert.Equal(6, fee.Level);
    }

    /// <summary>A hand of 200 percent counts for half as much potential again.</summary>
    [Theory]
    [InlineData(SkillId.LateFee, 10, 50, 0, 24, true)]
    [InlineData(SkillId.LateFee, 10, 50, 0, 23, false)]
    [InlineData(SkillId.LateFee, 10, 50, 200, 16, true)]
    [InlineData(SkillId.LateFee, 10, 15, 0, 99, false)]
    [InlineData(SkillId.ChangeableMood, 10, 50, 0, 16, true)]
    [InlineData(SkillId.BailiffsWhisper, 10, 1, 0, 0, true)]
    [InlineData(SkillId.LateFee, 15, 120, 0, 99, false)]
    public void RaisingAsksForLevelAndPotential(SkillId id, int level, int heroLevel, int mastery, int vigour, bool allowed)
    {
        var skill = new Skill(life.Catalogues.Skills[id], level);
        life.Hero.Level = heroLevel;
        life.Hero.Vigour = vigour;
        life.Hero.Masteries = new Masteries().With(FightingStyle.Sabre, mastery);

        // At 200 percent, vigour 16 counts as 16 × 1.5 = 24, just what LateFee asks at level 10.
        // Either condition can refuse alone: hero level 15 fails even with vigour 99.
        Assert.Equal(allowed, skills.RaiseRefusal(skill) is null);
    }

    [Fact]
    public void AMoveFromAnotherSlotTradesPlaces()
    {
        var (first, second, third) = (Know(SkillId.LateFee), Know(SkillId.MoneyBack), Know(SkillId.ExactChange));
        var fourth = Know(SkillId.DoctorsBill);

        skills.Carry(third, 0);
        // Know filled the three slots in order, so the third move goes to slot 0 and the first
        // takes slot 2.
        Assert.Equal([third, second, first], life.Hero.Equipped[0]);

        skills.Carry(fourth, 1);
        // The fourth found no free slot when learned and has no place to trade, so the second
        // drops out.
        Assert.Equal([third, fourth, first], life.Hero.Equipped[0]);
    }

    [Fact]
    public void WhatIsCarriedCannotBeForgotten()
    {
        var (riser, mood) = (Know(SkillId.EarlyRiser), Know(SkillId.ChangeableMood));

        // Learned first, the riser is the temper he carries, so it stays; the mood is not carried
        // and goes.
        skills.Forget(riser);
        skills.Forget(mood);

        Assert.Equal([riser], life.Hero.AllLearned);
    }

    [Fact]
    public void InAFightMovesChangeAndTempersDont()
    {
        var field = new TestField();
        var hero = field.Realm.Hero;
        foreach (var id in (SkillId[])[SkillId.LateFee, SkillId.MoneyBack, SkillId.ExactChange, SkillId.DoctorsBill, SkillId.EarlyRiser, SkillId.HotAndCold])
            TestField.Knowing(hero, id);

        var inFight = new HeroSkills(field.Realm);
        Assert.True(inFight.Carry(hero.FindSkill(SkillId.DoctorsBill)!, 2));
        Assert.False(inFight.Carry(hero.FindSkill(SkillId.HotAndCold)!));

        // The fighter on the field has the new move at once, in slot 2 where ExactChange was.
        Assert.Equal([SkillId.LateFee, SkillId.MoneyBack, SkillId.DoctorsBill], field.Hero.Moves.Select(move => move.Id));
        Assert.Equal(SkillId.EarlyRiser, hero.Temper!.Id);
    }

    /// <summary>
    /// LearnSkill also carries the skill if a place for its sort is free, so the order of calls
    /// decides which slot a move gets.
    /// </summary>
    private Skill Know(SkillId id, int level = 1)
    {
        var skill = life.Catalogues.Skills.MakeSkill(id, level);
        life.Hero.LearnSkill(skill);
        return skill;
    }
}
