using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class NewsOfTheHallTests
{
    private readonly ScriptedPlayer player = new() { Agree = _ => false };
    private readonly Playthrough life;

    private List<News> News => life.Progress.Untold;

    public NewsOfTheHallTests()
    {
        life = TestWorld.NewLife(host: TestWorld.Host(player));
    }

    /// <summary>Told when level and tasks suffice, asked at the next homecoming, and then left in peace until the next rank.</summary>
    [Fact]
    public void ARankWithinReachIsToldOnceAndAskedOnce()
    {
        life.Progress.Milestones.OpeningStoryPending = false;
        life.Hero.RaiseLevel(Promotion.LevelFrom(0), announce: true);
        Assert.Empty(News);

        life.Progress.Means.FactionTasksDone = Promotion.TasksFrom(0);
        life.Hero.RaiseLevel(life.Hero.Level + 1, announce: true);
        life.Hero.RaiseLevel(life.Hero.Level + 1, announce: true);
        Assert.Single(News);

        for (var visit = 0; visit < 2; visit++)
        {
            life.Map.EnterCurrentPlace();
            player.Listen(life.Dialogue);
            life.Battle.Visit.RequestLeave();
        }

        Assert.Single(player.Read, line => line.Contains("you must beat some people of your own hall", StringComparison.Ordinal));
    }

    /// <summary>Whoever is told to wait for the end of the month is thanked then.</summary>
    [Fact]
    public void TheHallThanksAsLongAsItSays()
    {
        var ranking = new FactionRanking(life);
        var thanks = 0;
        for (var isPromised = true; isPromised; thanks++)
        {
            for (var hour = 0; hour < GameConstants.TicksPerMonth; hour++)
                life.AdvanceTick();

            Assert.Null(ranking.RewardRefusal);
            ranking.ClaimReward();
            isPromised = ranking.RewardRefusal == HouseTexts.RankingNotYet;
        }

        Assert.Equal(16, thanks);
    }

    /// <summary>The last stand comes long before anybody can hold it, and the story goes on meanwhile.</summary>
    [Fact]
    public void WhoeverWaitsForTheHeroSendsWordEachMonth()
    {
        life.Progress.Tasks.Active.Clear();
        var place = life.Events.Build(EventIds.LastStand, fileDirectly: true)!.Place;
        player.Listen(life.Dialogue);
        News.Clear();
        for (var month = 0; month < 8; month++)
        {
            life.Progress.Calendar.TicksElapsed += GameConstants.TicksPerMonth;
            life.Events.EndMonth();
        }

        Assert.Equal(8, News.DistinctBy(news => news.Text).Count(news => news.Place == place));
    }

    [Fact]
    public void InvitationsThatComeByThemselvesAreToldAndLeadOnlyWhereTheHeroHasNotBeen()
    {
        var task = life.Events.Build(EventIds.ThreeInvitations, fileDirectly: true)!;
        Assert.Contains("invited to three contests", Assert.Single(News).Text);
        Assert.True(life.Progress.Notices[NoticeSlot.StoryTasks]);

        life.Progress.Contests.FreeForAllHeld = true;
        Assert.Equal([PlaceIds.NoonStone, PlaceIds.MagpieWood], life.Events.PlacesOf(task));
    }

    /// <summary>The hall sends the newcomer to learn something, so there has to be something that he can pay for.</summary>
    [Fact]
    public void TheFirstLessonCanBePaidInEveryHall()
    {
        foreach (var faction in FactionIds.Main)
        {
            for (var seed = 1; seed < 6; seed++)
            {
                var newcomer = TestWorld.NewLife(seed, faction);
                newcomer.Progress.Stocks.Add(Stock.Merit, 300);
                newcomer.Events.AddEvent(new GameEvent { Id = "story.report-home", Count = 1 });
                var lessons = new HallLessons(newcomer, 1);
                Assert.True(lessons.Offers.Any(offer => lessons.Refusal(offer) is null), $"{faction} {seed}: {lessons.Offers.Where(offer => offer.RequiredLevel < 2).Min(offer => offer.Cost)}");
            }
        }
    }

    /// <summary>The leader goes back to work once he has given a task, and still has the next word.</summary>
    [Fact]
    public void WhoeverGaveATaskKeepsHisVoice()
    {
        life.Progress.Milestones.OpeningStoryPending = false;
        life.Map.EnterCurrentPlace();
        var host = life.Scene!.Host!;
        host.EventAccepted();

        Assert.Equal(host.Speaker, life.Scene!.Host?.Speaker);
    }

    [Fact]
    public void WhoeverWavedToTheHeroAndGaveATaskStillWaitsForAnAnswer()
    {
        life.Progress.Milestones.OpeningStoryPending = false;
        life.Map.EnterCurrentPlace();
        var host = Assert.IsType<UnitToken>(life.Scene!.Host);
        host.WantsCompany = true;
        host.EventAccepted();

        Assert.Contains(host, life.Battle.Visit.Tokens);
    }
}
