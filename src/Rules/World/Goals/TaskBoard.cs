using System.Globalization;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The goals of a life, which pay jade and gear when they are claimed.</summary>
public sealed class TaskBoard
{
    private static readonly TaskKind[] Order =
        [TaskKind.Rank, TaskKind.Places, TaskKind.DuelSeries, TaskKind.FreeForAll, TaskKind.MarkedUnit];

    private readonly Realm realm;

    /// <summary>Lays out all seventeen; what was reached before stays reached.</summary>
    public TaskBoard(Realm realm)
    {
        this.realm = realm;
        var known = realm.Progress.Tasks.Goals.ToDictionary(entry => (entry.Kind, entry.Level), entry => entry.State);
        Goals.Clear();
        foreach (var kind in Order)
        {
            var levels = kind == TaskKind.Rank ? GameConstants.TopRank : 3;
            for (var level = 1; level <= levels; level++)
                Goals.Add(new TaskEntry { Kind = kind, Level = level, State = known.GetValueOrDefault((kind, level)) });
        }
    }

    public IReadOnlyList<TaskEntry> Entries => Goals;

    private List<TaskEntry> Goals => realm.Progress.Tasks.Goals;

    /// <summary>The tab that shows goals of this kind: ranks, places, contests.</summary>
    public static int GroupOf(TaskKind kind) => kind switch
    {
        TaskKind.Places => 1,
        TaskKind.MarkedUnit or TaskKind.FreeForAll or TaskKind.DuelSeries => 2,
        _ => 0,
    };

    public string TitleOf(TaskEntry entry)
    {
        var (text, level) = entry.Kind switch
        {
            TaskKind.Rank => (GoalTexts.Rank, FactionCatalogue.RankTitle(realm.Hero.Faction, entry.Level)),
            TaskKind.Places => (GoalTexts.Places, Nth(GoalTexts.PlaceSizes, entry.Level)),
            TaskKind.DuelSeries => (GoalTexts.DuelSeries, Nth(GoalTexts.Benches, entry.Level)),
            TaskKind.FreeForAll => (GoalTexts.FreeForAll, Nth(GoalTexts.Benches, entry.Level)),
            _ => (GoalTexts.MarkedUnit, Nth(GoalTexts.Benches, entry.Level)),
        };
        return string.Format(CultureInfo.InvariantCulture, text, level);
    }

    /// <summary>"Fine": what the gear will be that comes with the jade.</summary>
    public static string GradeNameOf(TaskEntry entry) => GearPiece.GradeNameOf(entry.GearGrade);

    /// <summary>Something was reached; the goal that says so can be claimed from now on.</summary>
    public void ReportTask(TaskKind kind, int level)
    {
        if (Goals.Find(entry => entry.Kind == kind && entry.Level == level && entry.State == TaskState.Open) is not { } entry)
            return;

        entry.State = TaskState.Done;
        realm.Progress.Notices[NoticeOf(entry)] = true;
        realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, GoalTexts.Reached, TitleOf(entry)));
    }

    /// <summary>Pays a goal that is done; refuses when there is no room for the gear.</summary>
    public bool Claim(TaskEntry entry)
    {
        if (entry.State != TaskState.Done)
            return false;

        if (realm.Progress.Gear.IsFull)
        {
            realm.Prompts.Tip(GoalTexts.NoRoom);
            return false;
        }

        entry.State = TaskState.Claimed;
        realm.Progress.Notices[NoticeOf(entry)] = Goals.Exists(other => other.State == TaskState.Done && NoticeOf(other) == NoticeOf(entry));
        realm.Progress.Stocks.Add(Stock.Jade, entry.JadeReward);
        var piece = GearFactory.Roll(entry.GearGrade, realm.LifeRandom((Goals.IndexOf(entry) * 5) + 5));
        realm.Progress.AddGear(piece);
        realm.Prompts.Tip(string.Format(CultureInfo.InvariantCulture, GoalTexts.Claimed, entry.JadeReward, piece.Title));
        realm.SaveSoon();
        return true;
    }

    private static NoticeSlot NoticeOf(TaskEntry entry) => NoticeSlot.GoalsFirst + GroupOf(entry.Kind);

    private static string Nth(string list, int level) => list.Split(", ")[level - 1];
}
