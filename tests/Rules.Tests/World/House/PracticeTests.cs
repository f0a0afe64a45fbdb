/*
 * Checks how the hero gets better at home, by training, and abroad, by insight into another hall's
 * skills. Training and Insight work alike: one is started on the realm, and the caller steps it
 * until IsOver, while stocks, stamina, calendar and bag change in the realm. The constructor
 * builds that realm anew for each test from a fixed seed, so that even the tests of chance come
 * out the same each time. Results are read from the realm or from the InsightGained messages it
 * sends.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class PracticeTests
{
    private readonly ScriptedPlayer player = new();
    private readonly Realm life;

    /// <summary>
    /// The hero goes into the save before the realm is made from it. The factions are generated
    /// before their libraries are built, and the insight tests need those libraries.
    /// </summary>
    public PracticeTests()
    {
        var hero = TestWorld.Catalogues.UnitsFor(new LifeTerms()).Create("unit.vey", FactionIds.CopperToll);
        hero.IsHero = true;
        life = new Realm(TestWorld.Catalogues, new SaveData { Hero = hero, Seed = 1 }, new RandomSource(1), player);
        new FactionGenerator(life).Generate();
        life.Factions.BuildAllLibraries();
    }

    [Fact]
    public void TrainingTurnsGrainAndStaminaIntoMastery()
    {
        // Twenty hours at 1000 grain each leave 500. An hour also takes one tick and one point of
        // stamina.
        life.Progress.Stocks.Restore(Stock.Grain, 20_500, 0);
        // This has to be a snapshot: if it changed along with the hero, the difference below would
        // be 0 and miss the lower bound of 4.
        var before = life.Hero.Masteries;
        var training = Training.Begin(life)!;
        while (!training.IsOver)
            training.Step();

        var gained = life.Hero.Masteries;
        Assert.InRange(Sum(gained) - Sum(before), 4, 20);
        Assert.Equal((500, 20), (life.Progress.Stocks.Grain, life.Progress.Calendar.TicksElapsed));
        Assert.Equal(Means.StartStamina - 20, life.Progress.Means.Stamina);
    }

    [Fact]
    public void AnHourHereAndAnHourThereTeachAsMuchAsADayInOneGo()
    {
        life.Progress.Stocks.Restore(Stock.Grain, 100_000, 0);
        var task = new GameEvent { Id = "story.first-chores", Count = 1 };
        life.Events.AddEvent(task);
        var before = Sum(life.Hero.Masteries);
        // Fifty hours need 50,000 grain, so the 100,000 can't run out on the way.
        for (var visit = 0; visit < 50; visit++)
        {
            var hour = Training.Begin(life, hours: 1)!;
            hour.Step();
            Assert.True(hour.IsOver);
            Assert.DoesNotContain(task, life.Events.Active);
        }

        // That makes 0.4 to 0.8 points an hour. Sessions that each rounded their gain down to
        // whole points would end at 0.
        Assert.InRange(Sum(life.Hero.Masteries) - before, 20, 40);
    }

    [Fact]
    public void TheTiredDoNotTrainAndNobodyAsksItOfThem()
    {
        life.Progress.Means.Stamina = 0;
        var task = new GameEvent { Id = "story.first-chores", Count = 1 };
        life.Events.AddEvent(task);

        // Without stamina no training begins, and a task that asks for it must not stay open, or
        // he would be stuck with it.
        Assert.Null(Training.Begin(life));
        Assert.DoesNotContain(task, life.Events.Active);
    }

    [Fact]
    public void WatchingAnotherHallLeadsToASkillForReadingSlips()
    {
        InsightGained? gained = null;
        life.Messages.Subscribe<InsightGained>(message => gained = message);
        life.Progress.CurrentPlace = FactionIds.SaffronHive;
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.ReadingSlip, 1000);
        player.WillChoose(0, 1);
        // An insight may fail, so he gets up to 20 attempts. The seed moves on before each, so
        // that a failure isn't simply repeated.
        for (var tries = 0; gained is null && tries < 20; tries++)
        {
            life.Progress.Seed++;
            var insight = new Insight(life, 2);
            while (!insight.IsOver)
                insight.Step();
        }

        Assert.NotNull(gained);
        // The price is 40 slips for each grade: a skill of grade 2.5 would leave 900 of 1000.
        // Attempts that failed before have cost nothing.
        Assert.Equal(1000 - (int)(gained.Skill.Grade * 40), life.Hero.Inventory.Find(ItemIds.ReadingSlip)!.Count);
        Assert.DoesNotContain(gained.Skill.Id, life.Factions.PlayerFaction!.Library);
    }

    /// <summary>How likely that is, he has read before he paid; and nobody tells him that he wasn't seen before he is.</summary>
    [Fact]
    public void WhoeverWritesKnowsThatHeMayBeSeen()
    {
        List<InsightGained> gained = [];
        life.Messages.Subscribe<InsightGained>(gained.Add);
        life.Hero.Faction = FactionIds.Outcasts;
        life.Progress.CurrentPlace = FactionIds.SaffronHive;
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.ReadingSlip, 100_000);
        player.Decide = (_, _) => 1;
        for (var tries = 0; tries < 60; tries++)
        {
            life.Progress.Seed++;
            // The count from before tells whether this attempt brought anything; a failed one has
            // nothing to compare.
            var (before, insight) = (gained.Count, new Insight(life, 2));
            while (!insight.IsOver)
                insight.Step();

            if (gained.Count > before)
                Assert.Equal(gained[^1].Noticed, !insight.Log[^1].Contains("They never saw you"));
        }

        // Takes the last word of each line that ends in a percentage, cuts off the "%." and adds
        // up the numbers. Sixty lines of 35 make 2100, and divided by 100 that is 21 times to be
        // expected.
        var foretold = player.Read.Where(line => line.EndsWith("%.", StringComparison.Ordinal)).Sum(line => int.Parse(line.Split(' ')[^1][..^2])) / 100;
        // Chance may stray from the forecast by 10 either way.
        Assert.InRange(gained.Count(insight => insight.Noticed), foretold - 10, foretold + 10);
    }

    [Fact]
    public void WhoeverWritesForHimselfBuysNoBookOfWhatHeKnows()
    {
        const int Slips = 5000;

        life.Hero.Faction = FactionIds.Founded;
        life.Progress.CurrentPlace = FactionIds.SaffronHive;
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.ReadingSlip, Slips);
        // He learns the hall's whole library beforehand, so no tier has anything new to sell him
        // and the slips must stay untouched.
        foreach (var skill in life.Factions.FindFaction(FactionIds.SaffronHive)!.Library)
            life.Hero.LearnSkill(life.Catalogues.Skills.MakeSkill(skill));

        for (var tier = 1; tier <= 3; tier++)
        {
            var insight = new Insight(life, tier);
            while (!insight.IsOver)
                insight.Step();
        }

        Assert.Equal(Slips, life.Hero.Inventory.Find(ItemIds.ReadingSlip)!.Count);
    }

    /// <summary>
    /// Adds up the six masteries, so that a test needn't know which of them a gain went to.
    /// </summary>
    private static int Sum(Masteries masteries) =>
        masteries.Splash + masteries.Leech + masteries.Pierce + masteries.Drain + masteries.Siphon + masteries.Missile;
}
