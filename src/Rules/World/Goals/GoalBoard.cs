using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>The goals of a life, which pay jade and gear when they are claimed.</summary>
public sealed class GoalBoard
{
    /// <summary>Steps of each goal but the ranks: three benches, three sizes of places.</summary>
    public const int Levels = 3;

    /// <summary>Places of one size that the hero's people must hold at once.</summary>
    public const int PlacesWanted = 3;

    /// <summary>Ranks that sit below the first bench that counts.</summary>
    public const int RanksWithoutBench = 2;

    private const int ContestGroup = 2;

    private static readonly GoalKind[] Order =
        [GoalKind.Rank, GoalKind.Places, GoalKind.DuelSeries, GoalKind.FreeForAll, GoalKind.MarkedUnit];

    private readonly Realm realm;

    /// <summary>Lays out all seventeen; what was reached before stays reached.</summary>
    public GoalBoard(Realm realm)
    {
        this.realm = realm;
        var known = realm.Progress.Tasks.Goals.DistinctBy(entry => (entry.Kind, entry.Level)).ToDictionary(entry => (entry.Kind, entry.Level), entry => entry.State);
        Goals.Clear();
        foreach (var kind in Order)
        {
            var levels = kind == GoalKind.Rank ? GameConstants.TopRank : Levels;
            for (var level = 1; level <= levels; level++)
                Goals.Add(new Goal { Kind = kind, Level = level, State = known.GetValueOrDefault((kind, level)) });
        }
    }

    public IReadOnlyList<Goal> Entries => Goals;

    private List<Goal> Goals => realm.Progress.Tasks.Goals;

    /// <summary>The tab that shows goals of this kind: ranks, places, contests.</summary>
    public static int GroupOf(GoalKind kind) => kind switch
    {
        GoalKind.Places => 1,
        GoalKind.MarkedUnit or GoalKind.FreeForAll or GoalKind.DuelSeries => ContestGroup,
        _ => 0,
    };

    /// <summary>Where the next step of its kind can be taken; none for later ones, and where any place will do.</summary>
    public string? PlaceOf(Goal entry) => entry != Goals.Find(other => other.Kind == entry.Kind && other.State == GoalState.Open && BenchRankOf(other) is null) || RefusalOf(entry) is not null ? null : entry.Kind switch
    {
        GoalKind.Rank => realm.Hero.Faction is { } home && realm.Map.FindPlace(home) is not null ? home : null,
        _ => ContestOf(entry.Kind),
    };

    /// <summary>Why it is closed to the hero now: he is one of the Unlit, or the contest on his own bench would send him home again.</summary>
    public string? RefusalOf(Goal entry) => entry.Kind switch
    {
        GoalKind.Places when realm.IsHeroOutcast => GoalTexts.UnlitHoldNothing,
        _ when ContestOf(entry.Kind) is { } place && BenchRankOf(entry) is null => new ContestBench(realm, place).Refusal,
        _ => null,
    };

    /// <summary>People sit by rank at the contests of the halls: the one for whom this bench is, unless the hero sits there himself.</summary>
    public int? BenchRankOf(Goal entry) =>
        GroupOf(entry.Kind) == ContestGroup && !realm.IsHeroOutsider && entry.Level + RanksWithoutBench != realm.Hero.Rank ? entry.Level + RanksWithoutBench : null;

    /// <summary>How many places of its size the hero's people hold, and how many it takes; none for other goals.</summary>
    public (int Held, int Wanted)? PlacesFor(Goal entry) =>
        entry.Kind == GoalKind.Places ? (Math.Min(realm.Map.CountOwnSites(entry.Level), PlacesWanted), PlacesWanted) : null;

    public string TitleOf(Goal entry)
    {
        var (text, level) = entry.Kind switch
        {
            GoalKind.Rank => (GoalTexts.Rank, FactionCatalogue.RankTitle(realm.Hero.Faction, entry.Level)),
            GoalKind.Places => (GoalTexts.Places, TextList.Nth(GoalTexts.PlaceSizes, entry.Level)),
            GoalKind.DuelSeries => (GoalTexts.DuelSeries, TextList.Nth(GoalTexts.Benches, entry.Level)),
            GoalKind.FreeForAll => (GoalTexts.FreeForAll, TextList.Nth(GoalTexts.Benches, entry.Level)),
            GoalKind.MarkedUnit => (GoalTexts.MarkedUnit, TextList.Nth(GoalTexts.Benches, entry.Level)),
        };
        return string.Format(text, level);
    }

    /// <summary>"Fine": what the gear will be that comes with the jade.</summary>
    public static string GradeNameOf(Goal entry) => GearPiece.GradeNameOf(entry.GearGrade);

    /// <summary>Something was reached; the goal that says so can be claimed from now on.</summary>
    public void Report(GoalKind kind, int level)
    {
        if (Goals.Find(entry => entry.Kind == kind && entry.Level == level && entry.State == GoalState.Open) is not { } entry)
            return;

        entry.State = GoalState.Done;
        realm.Tell(new News(string.Format(GoalTexts.Reached, TitleOf(entry), entry.JadeReward)) { Badge = NoticeOf(entry), Subject = SubjectOf(entry) });
    }

    /// <summary>Pays a goal that is done; refuses when there is no room for the gear.</summary>
    public bool Claim(Goal entry)
    {
        if (entry.State != GoalState.Done)
            return false;

        if (realm.Progress.Gear.IsFull)
        {
            realm.Prompts.Tip(GoalTexts.NoRoom);
            return false;
        }

        entry.State = GoalState.Claimed;
        realm.Untell(SubjectOf(entry));
        realm.Progress.Notices[NoticeOf(entry)] = Goals.Exists(other => other.State == GoalState.Done && NoticeOf(other) == NoticeOf(entry));
        realm.Progress.Stocks.Add(Stock.Jade, entry.JadeReward);
        var piece = GearFactory.Roll(entry.GearGrade, realm.LifeRandom((Goals.IndexOf(entry) * 5) + 5));
        realm.Progress.AddGear(piece);
        realm.Mention(string.Format(GoalTexts.Claimed, entry.JadeReward, piece.Title));
        realm.SaveSoon();
        return true;
    }

    private static string? ContestOf(GoalKind kind) => kind switch
    {
        GoalKind.DuelSeries => PlaceIds.NoonStone,
        GoalKind.FreeForAll => PlaceIds.AnvilFair,
        GoalKind.MarkedUnit => PlaceIds.MagpieWood,
        _ => null,
    };

    private static string SubjectOf(Goal entry) => $"{entry.Kind}.{entry.Level}";

    private static NoticeSlot NoticeOf(Goal entry) => NoticeSlot.GoalsFirst + GroupOf(entry.Kind);
}
