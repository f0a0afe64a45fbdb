using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Each faction sends one of the hero's rank. Only this bench fights before our eyes; the other four are settled at
/// the same time, and all five move the factions up or down.
/// </summary>
public sealed class FactionContestScript(BattleController battle) : ContestScript(battle)
{
    private const int PointsPerStep = 7;

    private const float VictorsPower = 0.2f;
    private const float VictorsGuard = 0.08f;

    /// <summary>In the order in which they fell.</summary>
    private readonly List<Unit> fallen = [];

    private int ownBenchPoints;
    private int allPoints;

    protected override string Welcome =>
        Bench.IsPitied ? ContestTexts.PitifulWelcome : string.Format(ContestTexts.Welcome, OwnBench);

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

    /// <summary>The weakest first. That is how one tells them apart.</summary>
    protected override List<Unit> InOrder(List<Unit> units) => [.. units.OrderBy(unit => unit.Power)];

    /// <summary>The two lowest benches are for the exercise.</summary>
    protected override void ReportGoals(GoalKind kind) => Realm.Goals.Report(kind, Realm.Hero.Rank - GoalBoard.RanksWithoutBench);

    protected override void Settle()
    {
        if (Bench.StoryTask is { } task && !Battle.IsWon)
        {
            task.Defeats++;
            Realm.Prompts.Tip(ContestTexts.StoryLost);
            return;
        }

        var place = Math.Clamp(FactionIds.Main.Count - Wins, 1, FactionIds.Main.Count);
        NoteAsHeld();

        var benches = Enumerable.Range(1, GameConstants.TopRank).Reverse().Select(rank => SettleBench(rank, place)).ToList();
        Realm.Prompts.Tip(string.Format(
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
        string.Format(ContestTexts.Bench, TextList.Nth(ContestTexts.Benches, Math.Max(rank, 1)));

    /// <summary>Gives out the seats of one bench, worst first, and says who won it.</summary>
    private string SettleBench(int rank, int heroPlace)
    {
        var seats = rank == Realm.Hero.Rank
            ? SeatsByFall(heroPlace)
            : [.. FactionIds.Main.Select(faction => Realm.Factions.RandomOfRank(faction, rank, Bench.Draws)).OrderBy(unit => unit.Power)];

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
        return string.Format(ContestTexts.BenchWon, BenchOf(rank), winner.DisplayName, FactionCatalogue.NameOf(winner.Faction!));
    }

    /// <summary>Who fell first sits last. The hero sits where his victories put him, and keeps the seat that he fell from.</summary>
    private List<Unit> SeatsByFall(int heroPlace)
    {
        List<Unit> seats = [.. fallen, .. Opponents.Except(fallen)];
        seats.Insert(Math.Max(0, Opponents.Count - heroPlace + 1), Realm.Hero);
        return seats;
    }

    /// <summary>A task that sent the hero here pays; otherwise the organisers do.</summary>
    private void Pay(int share)
    {
        var events = Realm.Catalogues.Events;
        if (Bench.StoryTask is { } task && events.Find(task.Id) is { ScaledReward.Count: > 0 })
        {
            Realm.Events.PaySpecialReward(task, share);
            return;
        }

        Realm.Events.GrantContest(events.Find(EventIds.ThreeInvitations)!.ScaledReward, share);
    }
}
