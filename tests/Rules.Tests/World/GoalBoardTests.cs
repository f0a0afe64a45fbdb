/*
 * Follows goals from being reported to being claimed, and checks where the board sends the hero
 * for a duel series. Report makes a goal Done, and Claim then pays jade and gear and marks it
 * Claimed. The scripted player stands in for the user and records what is read to him, so refusals
 * can be compared word for word.
 */
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class GoalBoardTests
{
    private readonly ScriptedPlayer player = new();
    private readonly Playthrough life;

    public GoalBoardTests() => life = TestWorld.NewLife(host: TestWorld.Host(player));

    /// <summary>
    /// Read afresh at each use, so that the state after a report or claim is seen. The third entry
    /// must stay the goal for rank 3, which the tests report.
    /// </summary>
    private Goal ThirdRank => life.Goals.Entries[2];

    [Fact]
    public void EachGoalHasATitleOfItsOwnAndPaysMoreThanTheOneBelow()
    {
        Assert.Distinct(life.Goals.Entries.Select(life.Goals.TitleOf));
        // Pairs neighbouring entries and drops pairs of two kinds, so levels and rewards are
        // compared within a run of one kind.
        foreach (var (lower, higher) in life.Goals.Entries.Zip(life.Goals.Entries.Skip(1)).Where(pair => pair.First.Kind == pair.Second.Kind))
            Assert.True(lower.Level < higher.Level && lower.JadeReward < higher.JadeReward, life.Goals.TitleOf(higher));
    }

    [Fact]
    public void AGoalIsReachedOnceAndPaidOnceAndStaysPaid()
    {
        Assert.False(life.Goals.Claim(ThirdRank));
        life.Goals.Report(GoalKind.Rank, 3);
        life.Goals.Report(GoalKind.Rank, 3);
        Predicate<News> isTold = news => news.Badge == NoticeSlot.GoalsFirst;
        Assert.Single(life.Progress.Untold, isTold);

        var (jade, gear) = (life.Progress.Stocks.Jade, life.Progress.Gear.Pieces.Count);
        Assert.True(life.Goals.Claim(ThirdRank));
        Assert.False(life.Goals.Claim(ThirdRank) || life.Progress.Untold.Exists(isTold));
        Assert.Equal((jade + 600, gear + 1), (life.Progress.Stocks.Jade, life.Progress.Gear.Pieces.Count));
        Assert.Equal(2, life.Progress.Gear.Pieces[^1].Grade);

        // A second board over the same life sees the claim, so the state is kept in the life and
        // not in the board.
        Assert.Equal(GoalState.Claimed, new GoalBoard(life).Entries[2].State);
    }

    /// <summary>Nobody is sent to a contest that would not count.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 1)]
    [InlineData(4, 2)]
    public void TheWayLeadsToTheBenchOfOnesRank(int rank, int bench)
    {
        life.Hero.Rank = rank;
        var ways = life.Goals.Entries.Where(entry => entry.Kind == GoalKind.DuelSeries && life.Goals.PlaceOf(entry) is not null).Select(entry => entry.Level);
        // No way at all gives 0, the default for int, which is what the row for rank 1 expects;
        // two ways at once would throw.
        Assert.Equal(bench, ways.SingleOrDefault());
    }

    /// <summary>Nor to one that asks him once for each rank, and has asked; unless the story brings everybody together again.</summary>
    [Theory]
    [InlineData(3, "with a higher rank")]
    [InlineData(5, "no bench above yours")]
    public void NoWayLeadsToAContestThatIsOver(int rank, string answer)
    {
        life.Hero.Rank = rank;
        var goal = life.Goals.Entries.Single(entry => entry.Kind == GoalKind.DuelSeries && life.Goals.BenchRankOf(entry) is null);
        life.Progress.Contests.DuelSeriesHeld = true;
        Assert.Null(life.Goals.PlaceOf(goal));

        life.Map.Enter(new EnterPlace(PlaceIds.NoonStone));
        Assert.Contains(answer, player.Read[^1]);
        // The board must refuse in the same words that the hero reads on entering the place.
        Assert.Equal(player.Read[^1], life.Goals.RefusalOf(goal));

        life.Events.Build("story.noon-stone", fileDirectly: true);
        player.Listen(life.Dialogue);
        Assert.Equal(PlaceIds.NoonStone, life.Goals.PlaceOf(goal));
    }

    [Fact]
    public void AFullGearRackPaysLater()
    {
        life.Goals.Report(GoalKind.Rank, 3);
        while (!life.Progress.Gear.IsFull)
            life.Progress.AddGear(GearFactory.Roll(1, life.Random));

        // The goal was reached before the rack filled up; a refused claim leaves it at Done, so
        // the reward isn't lost.
        Assert.False(life.Goals.Claim(ThirdRank));
        Assert.Equal(GoalState.Done, ThirdRank.State);
    }
}
