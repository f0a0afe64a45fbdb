/*
 * Runs many simulated worlds side by side and prints statistics that help judge the balance of the
 * game. Run gives each world a seed from 0 upwards and lets Live play it to its end or to its
 * first fault. The Tell methods then read the finished lives on one thread and print faults,
 * spreads, story standings, earnings and factions. The exit code is 1 when any world ended in a
 * fault, so a script can react to it.
 */
using System.Diagnostics;
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Lets worlds live for years, and says what got stuck, what nobody can earn, and who always wins.</summary>
internal sealed class Worlds(int years)
{
    private const int MostThreads = 4;

    /// <summary>
    /// Loaded once and handed to every world, though several of them run at the same time on
    /// different threads.
    /// </summary>
    private readonly Catalogues tables = Catalogues.Load();

    public static int Run(int count, int years)
    {
        var worlds = new Worlds(years);
        var start = Stopwatch.GetTimestamp();
        var lives = new Past[count];
        // The seed is also the index, so each thread writes to its own slot and no lock is needed.
        // The order of the results does not depend on which world finishes first.
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = MostThreads }, seed => lives[seed] = worlds.Live(seed));

        Console.WriteLine($"{count} worlds of {years} years in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        TellFaults(lives);
        TellHeroes(lives);
        TellStory(lives);
        TellStocks(lives);
        TellFactions(lives);
        return lives.Any(life => life.Fault is not null) ? 1 : 0;
    }

    private static void TellFaults(Past[] lives)
    {
        // Worlds that broke in the same way share one entry. The shortened text is the key, so
        // faults whose messages differ stay apart even when they come from the same place.
        foreach (var group in lives.Where(life => life.Fault is not null).GroupBy(life => Shorten(life.Fault!)))
            Console.WriteLine($"\nFAULT in {group.Count()} worlds, first {group.First().Seed}: {group.Key}");

        // Frames inside the System libraries are dropped before six lines are taken, so that the
        // lines kept point at the game's own code.
        static string Shorten(Exception fault) => string.Join(
            '\n',
            fault.ToString().Split('\n').Where(line => !line.StartsWith("   at System", StringComparison.Ordinal)).Take(6));
    }

    private static void TellHeroes(Past[] lives)
    {
        Console.WriteLine();
        Spread("lives", lives.Select(life => life.Realm.Progress.Lineage.RunCount));
        Spread("level", lives.Select(life => life.Realm.Hero.Level));
        Spread("rank", lives.Select(life => life.Realm.Hero.Rank));
        Spread("skills known", lives.Select(life => life.Realm.Hero.LearnedCount));
        Spread("fights won", lives.Select(life => life.Record.Won));
        Spread("fights lost", lives.Select(life => life.Record.Lost));
        Spread("tasks taken on", lives.Select(life => life.Record.TasksTaken));
        Spread("jobs worked off", lives.Select(life => life.Record.JobsDone));
        Spread("bands met", lives.Select(life => life.Record.BandsMet));
        Spread("places held", lives.Select(life => life.Realm.Map.CountOwnSites()));
        Spread("friends", lives.Select(life => life.Realm.Factions.Friends.Count));
        Spread("children", lives.Select(life => life.Realm.Factions.Children.Count));
    }

    private static void TellStory(Past[] lives)
    {
        Console.WriteLine("\nwhere the story stands, and for how many years");
        foreach (var group in lives.GroupBy(life => life.Record.Story).OrderByDescending(group => group.Count()))
        {
            // The cast makes this a division of fractions: half a year since the last step of the
            // story counts as 0.5, not as 0.
            var waits = group.Select(life => (life.Realm.Progress.Calendar.TicksTotal - life.Record.StoryMovedAt) / (double)GameConstants.TicksPerYear);
            Console.WriteLine($"{group.Count(),4} {group.Key,-32} {waits.Average(),5:0.0} (world {group.First().Seed})");
        }
    }

    private static void TellStocks(Past[] lives)
    {
        Console.WriteLine("\nearned");
        // The number behind each Stock value is its index in Earned, so the two must be kept in
        // step.
        foreach (var stock in Enum.GetValues<Stock>())
            Spread(stock.ToString(), lives.Select(life => life.Record.Earned[(int)stock]));
    }

    private static void TellFactions(Past[] lives)
    {
        Console.WriteLine("\nhow often a faction is the strongest, the weakest, and what it holds");
        foreach (var faction in FactionIds.Main)
        {
            // As the columns are printed, rank 6 counts as the strongest and rank 0 as the
            // weakest. A change in the number of ranked factions has to be carried over to the 6.
            var standings = lives.Select(life => (Standing: life.Realm.Progress.Standings[faction], life.Realm)).ToList();
            Console.WriteLine(
                $"{FactionCatalogue.NameOf(faction),-16} {standings.Count(entry => entry.Standing.PowerRank == 6),4} {standings.Count(entry => entry.Standing.PowerRank == 0),4} "
                + $"{standings.Average(entry => entry.Realm.Map.HolderWeight(faction)),6:0.0}");
        }
    }

    /// <summary>The lowest, the middle and the highest of all worlds.</summary>
    private static void Spread(string what, IEnumerable<int> values)
    {
        // Needs at least one value. With an even count the middle is the upper of the two: of 4
        // sorted values it prints the one at index 2.
        var sorted = values.Order().ToList();
        Console.WriteLine($"{what,-16} {sorted[0],8} {sorted[sorted.Count / 2],8} {sorted[^1],8}");
    }

    private Past Live(int seed)
    {
        var line = new SimulatedLine(tables, seed);
        try
        {
            line.LiveUntil(years * GameConstants.TicksPerYear);
            // Ranks are brought up to date after the last tick, as TellFactions reads them. A
            // world that ends in a fault skips this step.
            line.Life.Factions.UpdateRanking();
            return new Past(seed, line.Life, line.Record, null);
        }
        catch (Exception fault)
        {
            // The fault is kept as a result, so one broken world does not stop the others. What it
            // reached until then still counts in the statistics.
            return new Past(seed, line.Life, line.Record, fault);
        }
    }

    private sealed record Past(int Seed, Playthrough Realm, LifeRecord Record, Exception? Fault);
}
