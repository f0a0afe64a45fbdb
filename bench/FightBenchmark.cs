/*
 * Runs the game without a window and times frames of a crowded fight, then frames of the map with
 * the hero's page open. Run prepares the fight through BeginFight, advances the stage frame by
 * frame and lets a WindowlessPainter go over it; MeasureMap does the same with a host and a game
 * of its own. The result is 0 if both medians of time and the fight's median of memory keep within
 * their limits, otherwise 1.
 */
using System.Diagnostics;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Roster;
using Mistvale.Screens;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>What a frame costs while seven people fight as fast as they can: rules, movements and effects, but not the painting.</summary>
internal static class FightBenchmark
{
    private const string Field = "site.scarecrow-field";
    private const int Frames = 6000;
    private const double MostMilliseconds = 4;
    private const double MostKilobytes = 8;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("mistvale-bench").FullName;
        using var host = new GameHost(null, folder);
        var stage = host.Stage;
        var life = BeginFight(new MistvaleGame(host));
        var rehearsal = new WindowlessPainter(stage.Services.Pictures);
        // Room for all frames is taken beforehand: times grows between the two readings of memory,
        // and enlarging it there would be charged to the frame.
        var times = new List<double>(Frames);
        var bytes = new List<double>(Frames);
        for (var frame = 0; frame < Frames; frame++)
        {
            // Automatic play, healing and closing panels keep the fight going over all frames.
            // They come before the clock and the memory are read, so they are not part of the
            // cost.
            life.Battle.SetAuto(true);
            life.Hero.HealFraction(1);
            stage.Panels.CloseAll();
            var start = Stopwatch.GetTimestamp();
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            stage.Advance(1 / 60f);
            rehearsal.Of(stage);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bytes.Add((GC.GetAllocatedBytesForCurrentThread() - allocated) / 1024.0);
        }

        var isQuick = MeasureMap();
        var (usual, slow, kilobytes) = (At(times, .5), At(times, .95), At(bytes, .5));
        Console.WriteLine($"{life.Battle.Units.Count} on the field in round {life.Battle.Round}: {usual:0.00} ms a frame, {slow:0.00} in a slow one (at most {MostMilliseconds}), {kilobytes:0.0} KB (at most {MostKilobytes})");
        // The slow frame, at 95 of 100, is printed but not judged, so a few outliers don't fail
        // the run.
        return isQuick && usual <= MostMilliseconds && kilobytes <= MostKilobytes ? 0 : 1;
    }

    /// <summary>The map with the hero's whole page open above it.</summary>
    private static bool MeasureMap()
    {
        var folder = Directory.CreateTempSubdirectory("mistvale-bench").FullName;
        using var host = new GameHost(null, folder);
        var game = new MistvaleGame(host);
        var creation = new HeroCreation(game.Lives, seed: 3);
        creation.Toggle(creation.Talents.Offers[0]);
        var life = creation.Begin()!;
        life.Progress.Milestones.OpeningStoryPending = false;
        game.Enter(life);
        // One second passes before the scene is taken for the MainHub; the cast fails if another
        // scene is up by then.
        host.Stage.Advance(1);
        ((MainHub)host.Stage.Scene!).ShowUnit(life.Hero);
        var rehearsal = new WindowlessPainter(host.Stage.Services.Pictures);
        var times = new List<double>(Frames);
        // A tenth of the frames of the fight, 600, is enough for a median here.
        for (var frame = 0; frame < Frames / 10; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            host.Stage.Advance(1 / 60f);
            rehearsal.Of(host.Stage);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        var usual = At(times, .5);
        Console.WriteLine($"The map with the hero's page open: {usual:0.00} ms a frame (at most {MostMilliseconds})");
        return usual <= MostMilliseconds;
    }

    private static Playthrough BeginFight(MistvaleGame game)
    {
        var creation = new HeroCreation(game.Lives, seed: 3) { Faction = FactionIds.RollingDrum };
        creation.Toggle(creation.Talents.Offers[0]);
        var life = creation.Begin()!;
        life.Progress.Milestones.OpeningStoryPending = false;
        // Hard to beat and no danger to anybody: the field fills up.
        life.Hero.SetCoreStats(new CoreStats(90_000, 1, 900, 100, 1));
        game.Enter(life);
        game.Stage.Advance(1);
        // Thirty foes form a single team against the hero alone. The life has to be entered first,
        // so that the stage is showing it when the battle starts.
        BattleData.StartBattle(life, Field, BattleKind.PlaceVisit, BattleParty.HeroAlone, teams: [[.. Enumerable.Range(0, 30).Select(_ => life.Units.CreateOneOf("unit.ditch-knight"))]]);
        return life;
    }

    /// <summary>
    /// Sorts and takes the value at that share: with 6000 values, .5 gives index 3000 and .95 index
    /// 5700. The list must not be empty and the share must stay below 1.
    /// </summary>
    private static double At(List<double> values, double share) => values.Order().ElementAt((int)(values.Count * share));
}
