/*
 * Checks an evening with a friend: what it costs, how it ends, and the child that may come of it.
 * Visit.Begin starts it on the realm and returns null when none can begin; each Step then passes
 * an hour, and Leave or Interrupt ends it early. The constructor provides the friend and a large
 * store of herbs, which the tests lower or spend.
 */
using Mistvale.Core;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class VisitTests
{
    private readonly Realm life;
    private readonly Unit friend;

    /// <summary>
    /// The friend is the last member of the hero's own hall. The herbs go past the cap on purpose:
    /// at 300 an hour, the longest test here may need 299 paid hours, or 89,700.
    /// </summary>
    public VisitTests()
    {
        var hero = TestWorld.Catalogues.UnitsFor(new LifeTerms()).Create("unit.vey", FactionIds.CopperToll);
        hero.IsHero = true;
        life = new Realm(TestWorld.Catalogues, new SaveData { Hero = hero, Seed = 1 }, new RandomSource(1), new ScriptedPlayer());
        new FactionGenerator(life).Generate();
        friend = life.Factions.PlayerFaction!.Members[^1];
        life.Factions.AddFriend(friend);
        life.Progress.Stocks.Add(Stock.Herbs, 100_000, ignoreCap: true);
    }

    [Fact]
    public void TheFirstHourIsFreeAndEveryOtherCostsHerbs()
    {
        var herbs = life.Progress.Stocks.Herbs;
        var visit = Visit.Begin(life, friend)!;

        visit.Step();
        Assert.Equal(herbs, life.Progress.Stocks.Herbs);

        visit.Step();
        Assert.Equal(herbs - 300, life.Progress.Stocks.Herbs);
        // Once this visit has begun, a second one with the same friend is refused.
        Assert.Null(Visit.Begin(life, friend));
    }

    /// <summary>The panel breaks it off when the hero has callers.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnEveningIsAnEveningHoweverItEnds(bool isDisturbed)
    {
        var visit = Visit.Begin(life, friend)!;
        visit.Step();
        if (isDisturbed)
            visit.Interrupt();
        else
            visit.Leave();

        // Either ending keeps the friend busy for 180 ticks. The lower bound leaves room for one
        // tick that has gone by.
        Assert.InRange(friend.BusyUntil - life.Progress.Calendar.TicksElapsed, 179, 180);
    }

    [Fact]
    public void WithoutHerbsTheVisitEnds()
    {
        // Adds a negative number to arrive at 299, one herb short of an hour. The free hour
        // passes, the next ends the visit, and the 299 aren't touched.
        life.Progress.Stocks.Add(Stock.Herbs, 299 - life.Progress.Stocks.Herbs);
        var visit = Visit.Begin(life, friend)!;

        visit.Step();
        visit.Step();

        Assert.True(visit.IsOver);
        Assert.Equal(299, life.Progress.Stocks.Herbs);
    }

    /// <summary>Whoever can make no friends has no heir, and his line ends with him.</summary>
    [Theory]
    [InlineData(Gender.Woman)]
    [InlineData(Gender.Man)]
    public void SomebodyTakesPresentsFromTheChildOfPlainPeople(Gender gender)
    {
        // Two plain parents make a plain child. The hero then takes on the child's charm, so that
        // the gifts are judged as if the child were giving them.
        life.Hero.BaseCharm = friend.BaseCharm = 10;
        var child = new Birth(life, friend).Child;
        (life.Hero.BaseCharm, life.Hero.Gender) = (child.BaseCharm, gender);

        Assert.Contains(life.Factions.Factions.SelectMany(hall => hall.Members), person => person.Gender != gender && new Gifts(life, person).Refusal is null);
    }

    [Fact]
    public void OneVisitBringsOneChildAtMostAndItTakesAfterBothParents()
    {
        // So much goodwill that a child can't fail to come for want of it.
        friend.Goodwill = 10_000_000;
        var visit = Visit.Begin(life, friend)!;
        // Goes on without looking at IsOver, so that a second child would have every chance to
        // appear.
        for (var i = 0; i < 300; i++)
            visit.Step();

        var child = Assert.Single(life.Factions.Children);
        Assert.Equal(DayPart.Dawn, life.Progress.Calendar.Part);
        Assert.True(child.IsHeir);
        Assert.Equal(friend.Id, child.ParentId);
        Assert.Contains(child.Portrait, (string?[])[life.Hero.Portrait, friend.Portrait, "unit.vey-child"]);
        // A hero without growth of his own counts as 1.
        var growth = (life.Hero.Growth?.Attack ?? 1) + friend.Growth!.Value.Attack;
        // The child gets between 50 and 55 per cent of the parents' sum; the + 1 makes up for the
        // cast. With a sum of 40 that is 20 to 23.
        Assert.InRange(child.Growth!.Value.Attack, growth / 2, (int)(growth * 0.55f) + 1);
        Assert.InRange(child.Vigour, 1, 100);

        // What the child was born with must survive being saved and loaded.
        var copy = life.Units.Load(life.Units.Save(child), life.Log)!;
        Assert.Equal((child.DisplayName, child.Growth, child.BornMasteries), (copy.DisplayName, copy.Growth, copy.BornMasteries));
    }
}
