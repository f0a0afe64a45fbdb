/*
 * Plays the contests and the bounty fight in a scripted game and checks places, prizes and what is
 * marked as held. Each test sets the hero's rank first, starts the fight at its place, and steers
 * it by choosing who is felled and until when; felling everybody but the hero means victory,
 * felling him means defeat. What is to be compared is noted before the start, because the fight
 * changes the same life.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Contests of the factions, and the wanted faces in the barn.</summary>
public sealed class ContestTests
{
    private readonly BattlingLife valley = new();

    private BattleController Battle => valley.Battle;

    private Contests Contests => valley.Life.Progress.Contests;

    /// <summary>
    /// One path for three kinds of contest. Power must rise by at least 7 * 5 * 11 = 385 and silver
    /// by 6300.
    /// </summary>
    [Theory]
    [InlineData(PlaceIds.NoonStone, BattleKind.DuelSeries)]
    [InlineData(PlaceIds.AnvilFair, BattleKind.FreeForAll)]
    [InlineData(PlaceIds.MagpieWood, BattleKind.MarkedUnit)]
    public void WhoOutlastsAllOthersWinsHisBench(string place, BattleKind kind)
    {
        valley.Life.Hero.Rank = 5;
        var standing = valley.Life.Progress.Standings[FactionIds.CopperToll];
        var (power, silver) = (standing.BasePower, valley.Life.Progress.Stocks.Silver);
        // Noted as text, so that the later check compares what the things were before the contest
        // and not the same objects with themselves.
        var bag = valley.Life.Hero.Inventory.Bag.Select(item => item.ToString()).ToList();

        valley.StartAt(place, kind);
        Assert.Contains(valley.Read, line => line == Battle.Script!.Hint);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);

        Assert.Contains(valley.Read, line => line.StartsWith("Leaders’ Bench: you came first."));
        Assert.DoesNotContain(valley.Read, line => line.Contains("of your people fell", StringComparison.Ordinal));
        Assert.True(standing.BasePower - power >= 7 * 5 * 11);
        Assert.True(valley.Life.Progress.Stocks.Silver - silver >= 6300);
        // Exactly one of the three, so a contest must mark itself and leave the others open.
        Assert.Single([Contests.DuelSeriesHeld, Contests.FreeForAllHeld, Contests.MarkedUnitHeld], held => held);
        // Only as many as he had before are compared: prizes may follow behind, but his own things
        // must be back in their old order.
        Assert.Equal(bag, valley.Life.Hero.Inventory.Bag.Take(bag.Count).Select(item => item.ToString()));
        Assert.False(valley.Life.IsClockHeld);
    }

    /// <summary>The line above the map counts victories meanwhile.</summary>
    [Fact]
    public void AfterAContestTheAnnouncedVisitIsToBeReadAgain()
    {
        var line = "";
        // Subscribed before the visit is announced, or its first text would be missed.
        valley.Life.Messages.Subscribe<BannerChanged>(banner => line = banner.Text);
        valley.Life.Visitors.Announce(AnnouncedVisit.LongTable, 50);
        var countdown = line;
        valley.Life.Hero.Rank = 2;
        valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);

        // Keeps the last check from passing merely because both texts are empty.
        Assert.NotEqual("", countdown);
        Assert.Equal(countdown, line);
    }

    [Fact]
    public void WhoFallsAtOnceSitsLast()
    {
        valley.Life.Hero.Rank = 2;
        valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
        // Waits for the contest to be held and not just for the hero to fall, since the bench is
        // read out at the end.
        valley.FellUntil(() => Contests.DuelSeriesHeld, unit => unit.IsHero);

        Assert.Contains(valley.Read, line => line.StartsWith("Second Bench: you came last."));
    }

    /// <summary>
    /// With the story's task taken on, a defeat leaves the contest unheld, the task active and the
    /// stocks as they were, so the same contest can be started again and won.
    /// </summary>
    [Fact]
    public void TheStoryAsksForAVictoryAndNothingLess()
    {
        valley.Life.Hero.Rank = 2;
        var task = valley.TakeOn("story.noon-stone");
        var (jade, silver) = (valley.Life.Progress.Stocks.Jade, valley.Life.Progress.Stocks.Silver);
        valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
        // A defeat may also take him away from the place, so either sign ends the felling.
        valley.FellUntil(() => Battle.HasEnded || valley.Life.Progress.CurrentPlace != PlaceIds.NoonStone, unit => unit.IsHero);

        Assert.Contains(task, valley.Life.Events.Active);
        Assert.Equal("silver, lore, merit and prizes", valley.Life.Events.RewardText(task));
        Assert.Equal((false, jade, silver), (Contests.DuelSeriesHeld, valley.Life.Progress.Stocks.Jade, valley.Life.Progress.Stocks.Silver));

        valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);
        Assert.DoesNotContain(task, valley.Life.Events.Active);
        Assert.True(valley.Life.Progress.Stocks.Silver > silver);
    }

    /// <summary>
    /// The strongest opponent is felled before the hero, so his power alone would put him first;
    /// the bench must go by who was left standing.
    /// </summary>
    [Fact]
    public void WhoFallsFirstDoesNotWinTheBench()
    {
        valley.Life.Hero.Rank = 3;
        valley.StartAt(PlaceIds.AnvilFair, BattleKind.FreeForAll);
        valley.RunUntil(() => Battle.Units.Count == 7);
        var favourite = Battle.Units.Where(unit => !unit.IsHero).MaxBy(unit => unit.Unit.Power)!;
        valley.FellUntil(() => !Battle.Units.Contains(favourite), unit => unit == favourite);
        valley.FellUntil(() => Contests.FreeForAllHeld, unit => unit.IsHero);

        // One text can hold several lines, so they are split before the last one about this bench
        // is taken.
        var winner = valley.Read.SelectMany(text => text.Split('\n')).Last(line => line.StartsWith("Third Bench:"));
        Assert.DoesNotContain(favourite.Unit.DisplayName, winner);
    }

    /// <summary>
    /// Five defeats in a row. The first two fights, begun with 0 and 1 defeats, bring somebody
    /// stronger than the hero; from the third on the strongest stays below 0.8 of his power and
    /// never grows again.
    /// </summary>
    [Fact]
    public void WhoeverLosesAgainAndAgainMeetsPeopleWhomHeCanBeat()
    {
        valley.Life.Hero.Rank = 5;
        valley.Life.Hero.SetCoreStats(new CoreStats(5000, 500, 500, 500, 500));
        var task = valley.TakeOn("story.noon-stone");
        var strongest = new List<int>();
        while (task.Defeats < 5)
        {
            var defeats = task.Defeats;
            valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
            // Read right after the start, while the opponents are still in reserve.
            strongest.Add(Battle.Sides[^1].Reserve.Max(unit => unit.Power));
            valley.FellUntil(() => task.Defeats > defeats, unit => unit.IsHero);
        }

        var own = valley.Life.Hero.Power;
        Assert.All(strongest[..2], power => Assert.True(power > own));
        Assert.All(strongest[2..], power => Assert.True(power < 0.8f * own));
        Assert.Equal(strongest[2..].OrderDescending(), strongest[2..]);
    }

    /// <summary>
    /// Leaving before the end is neither victory nor defeat: the contest is not marked as held, and
    /// the clock runs again.
    /// </summary>
    [Fact]
    public void WhoLeavesWasNeverThere()
    {
        valley.Life.Hero.Rank = 2;
        valley.StartAt(PlaceIds.MagpieWood, BattleKind.MarkedUnit);
        valley.WaitForCommand();
        Battle.Visit.RequestLeave();

        Assert.True(Battle.HasEnded);
        Assert.False(Contests.MarkedUnitHeld);
        Assert.False(valley.Life.IsClockHeld);
    }

    [Fact]
    public void TheMarkGoesAroundAndSoDoTheThings()
    {
        valley.Life.Hero.Rank = 3;
        valley.StartAt(PlaceIds.MagpieWood, BattleKind.MarkedUnit);
        valley.RunUntil(() => Battle.Units.Count == 4);
        Assert.Single(Battle.Units, unit => unit.SideTag == BattleSide.FocusTag);
        Assert.All(Battle.Units, unit => Assert.Equal(2, unit.Carried.Count));

        // Any opponent will do, as each was just seen to carry two things; his fall must pass
        // something on to the hero.
        var victim = Battle.Units.First(unit => !unit.IsHero);
        valley.FellUntil(() => valley.Log.Exists(line => line.StartsWith("You take something along")), unit => unit == victim);
    }

    [Fact]
    public void TheSmithsLendEverybodyTheSameWeapon()
    {
        valley.Life.Hero.Rank = 3;
        // Asked before the contest starts, so that the people foretold are checked as well as
        // those who then stand on the field.
        var foretold = new ContestBench(valley.Life, PlaceIds.AnvilFair).Opposition.Champions;
        valley.StartAt(PlaceIds.AnvilFair, BattleKind.FreeForAll);
        valley.RunUntil(() => Battle.Units.Count == 7);

        var weapon = FeaturedWeapon.Of(valley.Life.Progress);
        Assert.All(foretold, unit => Assert.Contains(unit.Inventory.Bag, item => item.Kind == weapon));
        Assert.All(Battle.Units, unit => Assert.All(unit.Carried, item => Assert.Equal(weapon, item.Kind)));
        // Needed beside the check above, which would also pass for somebody who carries nothing at
        // all.
        Assert.All(Battle.Units, unit => Assert.NotEmpty(unit.Carried));
    }

    /// <summary>
    /// A victory lifts a founder by one rank, from 2 to 3, but not beyond 5. The large reserve
    /// shows that he meets far more people than a single bench.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(5, 5)]
    public void AFounderRisesByMeetingEverybody(int rank, int risen)
    {
        valley.Join(FactionIds.Founded, rank);
        valley.StartAt(PlaceIds.NoonStone, BattleKind.DuelSeries);
        Assert.True(Battle.Sides[2].Reserve.Count > 50);
        valley.FellUntil(() => Battle.HasEnded, unit => !unit.IsHero);

        Assert.Equal(risen, valley.Life.Hero.Rank);
        Assert.True(Contests.DuelSeriesHeld);
    }

    [Fact]
    public void WantedFacesArePaidInAmber()
    {
        valley.StartAt(PlaceIds.BountyBarn, BattleKind.Bounty);
        valley.RunUntil(() => Battle.Round == 1 && Battle.Units.Count == 6);
        var wanted = Battle.Sides[2].FieldUnits[0];
        Assert.True(wanted.IsAllyOf(Battle.CrowdSide.FieldUnits[0]));

        var amber = valley.Life.Progress.Stocks.Amber;
        // Noted while he still stands, as he is gone from the field when the amber is counted.
        var bounty = wanted.Unit.Power;
        valley.FellUntil(() => !Battle.Units.Contains(wanted), unit => unit == wanted);
        // Others of the four may fall in the meantime and are paid alike: with three left the gain
        // is one bounty, with two left it is two.
        Assert.Equal(bounty * (4 - Battle.Sides[2].FieldUnits.Count), valley.Life.Progress.Stocks.Amber - amber);
    }
}
