using System.Globalization;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Each faction sends one of the hero's rank. Only this bench fights before our eyes; the other four are settled at
/// the same time, and all five move the factions up or down.
/// </summary>
public sealed class FactionContestScript : ContestScript
{
    private const int PointsPerStep = 7;
    private const int SeatsWithoutGoal = 2;

    /// <summary>Defeats on behalf of the story after which the halls take pity, and how much weaker they send each time.</summary>
    private const int Patience = 2;
    private const float Pity = 0.8f;

    private const float VictorsPower = 0.2f;
    private const float VictorsGuard = 0.08f;

    private readonly RandomSource draws;
    private readonly List<Unit> opponents = [];

    /// <summary>In the order in which they fell.</summary>
    private readonly List<Unit> fallen = [];

    private int ownBenchPoints;
    private int allPoints;

    public FactionContestScript(BattleController battle)
        : base(battle)
    {
        var month = Realm.Progress.Calendar.MonthsElapsed;
        draws = new RandomSource((((int)battle.Data.Kind + month) * 100) + Realm.Progress.Seed);
    }

    protected override string Welcome =>
        IsPitied ? ContestTexts.PitifulWelcome : string.Format(CultureInfo.InvariantCulture, ContestTexts.Welcome, OwnBench);

    /// <summary>The step of the story that sent the hero here. It asks for a victory, and nobody counts the rest.</summary>
    private GameEvent? StoryTask => Realm.Events.StoryEvent is { } task && task.Place == Battle.Data.PlaceId ? task : null;

    /// <summary>Nobody is held up for years by a bench that is too good for him.</summary>
    private bool IsPitied => StoryTask is { Defeats: >= Patience };

    private string OwnBench => BenchOf(Realm.Hero.Rank);

    /// <summary>In a fight of all against all, whoever beats somebody gets his breath back, and more.</summary>
    public override void OnUnitFallen(BattleUnit unit)
    {
        fallen.Add(unit.Unit);
        if (Form.Goal == GoalKind.FreeForAll && unit.LastAttacker is { IsDown: false } victor)
        {
            victor.ChangeHp(victor.LostHp);
            victor.DamageDealtFactor += VictorsPower;
            victor.DamageTakenFactor -= VictorsGuard;
        }

        base.OnUnitFallen(unit);
    }

    protected override List<Unit> Entrants(string faction)
    {
        var sent = IsPitied
            ? Realm.Factions.StrongestBelow(faction, Realm.Hero.Power * MathF.Pow(Pity, StoryTask!.Defeats - 1))
            : Realm.Factions.RandomOfRank(faction, Realm.Hero.Rank, draws);
        opponents.Add(sent);
        return [sent];
    }

    /// <summary>The weakest first. That is how one tells them apart.</summary>
    protected override List<Unit> InOrder(List<Unit> units) => [.. units.OrderBy(unit => unit.Power)];

    /// <summary>The two lowest benches are for the exercise.</summary>
    protected override void ReportGoals(GoalKind kind) => Realm.Goals.Report(kind, Realm.Hero.Rank - SeatsWithoutGoal);

    protected override void Settle()
    {
        if (StoryTask is { } task && !Battle.IsWon)
        {
            task.Defeats++;
            Realm.Prompts.Tip(ContestTexts.StoryLost);
            return;
        }

        var place = Math.Clamp(FactionIds.Main.Count - Wins, 1, FactionIds.Main.Count);
        NoteAsHeld();

        var benches = Enumerable.Range(1, GameConstants.TopRank).Reverse().Select(rank => SettleBench(rank, place)).ToList();
        Realm.Prompts.Tip(string.Format(
            CultureInfo.InvariantCulture,
            ContestTexts.Result,
            OwnBench,
            TextList.Nth(ContestTexts.Places, place),
            ownBenchPoints,
            allPoints,
            string.Join('\n', benches)));
        Realm.Factions.UpdateRanking();
        Pay(Wins + 1);
        CloseInvitations();
    }

    private static string BenchOf(int rank) =>
        string.Format(CultureInfo.InvariantCulture, ContestTexts.Bench, TextList.Nth(ContestTexts.Benches, Math.Max(rank, 1)));

    /// <summary>Gives out the seats of one bench, worst first, and says who won it.</summary>
    private string SettleBench(int rank, int heroPlace)
    {
        var seats = rank == Realm.Hero.Rank
            ? SeatsByFall(heroPlace)
            : [.. FactionIds.Main.Select(faction => Realm.Factions.RandomOfRank(faction, rank, draws)).OrderBy(unit => unit.Power)];

        for (var seat = 0; seat < seats.Count; seat++)
        {
            var points = PointsPerStep * rank * (rank + seat);
            var faction = seats[seat].Faction!;
            Realm.Progress.Standings[faction].BasePower += points;
            if (faction != Realm.Hero.Faction)
                continue;

            allPoints += points;
            if (rank == Realm.Hero.Rank)
                ownBenchPoints = points;
        }

        var winner = seats[^1];
        return string.Format(CultureInfo.InvariantCulture, ContestTexts.BenchWon, BenchOf(rank), winner.DisplayName, FactionCatalogue.NameOf(winner.Faction!));
    }

    /// <summary>Who fell first sits last. The hero sits where his victories put him, and keeps the seat that he fell from.</summary>
    private List<Unit> SeatsByFall(int heroPlace)
    {
        List<Unit> seats = [.. fallen, .. opponents.Except(fallen)];
        seats.Insert(Math.Max(0, opponents.Count - heroPlace + 1), Realm.Hero);
        return seats;
    }

    /// <summary>A task that sent the hero here pays; otherwise the organisers do.</summary>
    private void Pay(int share)
    {
        var events = Realm.Catalogues.Events;
        if (StoryTask is { } task && events.Find(task.Id) is { ScaledReward.Count: > 0 })
        {
            Realm.Events.PaySpecialReward(task, share);
            return;
        }

        Realm.Events.GrantContest(events.Find(EventIds.ThreeInvitations)!.ScaledReward, share);
    }
}
