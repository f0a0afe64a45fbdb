using Mistvale.Core;
using Mistvale.Texts;

namespace Mistvale.World;

/// <content>What time does to tasks: income, jobs that run out, and company that is followed.</content>
public sealed partial class EventBook
{
    private static readonly Stock[] Earned = [Stock.Lore, Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs];

    /// <summary>The job that the hero is at. Its time runs by the work done, not by the clock.</summary>
    public GameEvent? CurrentJob { get; internal set; }

    /// <summary>The hero has begun this job, and gone.</summary>
    public bool IsLeftToOthers(GameEvent job) => job != CurrentJob && Log.Commissions.GetValueOrDefault(job.Id) == job;

    public void Tick()
    {
        if (realm.Progress.Calendar.IsDayOver)
            CollectIncome();

        RunJobsDown();
        new Estate(realm).Foresee();
        if (CompanyTask is not null)
            DrawAmbush();
    }

    /// <summary>It is a long way from the letter to the last stand. Whoever waits there sends word, each month something else.</summary>
    public void EndMonth()
    {
        if (StoryEvent is not { Id: EventIds.LastStand } stand)
            return;

        var words = TextList.Paragraphs(Words.Get(stand, "waits"));
        realm.Tell(new News(words[realm.Progress.Calendar.MonthsElapsed % words.Length]) { Place = stand.Place, Subject = stand.Id });
    }

    private void CollectIncome()
    {
        foreach (var stock in Earned)
            realm.Progress.Stocks.Add(stock, IncomeIn(hours: 0, stock));
    }

    private void RunJobsDown()
    {
        var over = new List<GameEvent>();
        foreach (var job in Log.Commissions.Values)
        {
            if (job != CurrentJob && --job.TicksLeft < 1)
                over.Add(job);
        }

        if (over.Count == 0)
            return;

        over.ForEach(job => RemoveEvent(job));
        if (Log.Commissions.Count == 0)
            realm.Tell(new News(EventTexts.JobsRunOut) { Badge = NoticeSlot.Commissions, Subject = nameof(Commissions) });
    }

    /// <summary>Whoever takes somebody along is followed: three ticks in ten, out on the road.</summary>
    private void DrawAmbush()
    {
        if (realm.Scene is not null || realm.Map.Traveller.Node is not RoadPoint || realm.Random.Next(10) < 7)
            return;

        realm.Map.Traveller.RequestStop();
        BattleData.StartBattle(realm, PlaceIds.Roadside, BattleKind.Ambush, BattleParty.WithStayers);
    }
}
