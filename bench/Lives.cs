/*
 * Plays many simulated lives in parallel and prints one line for each, then the fights won and
 * lost, and what was earned. Run splits the number of lives into lines of five; LiveOn plays one
 * such line from hero to heir and keeps a Past for each life. TellFights and TellStocks add up the
 * records afterwards. A record belongs to its line and not to a single life, so both take each
 * record only once.
 */
using System.Diagnostics;
using Mistvale.Core;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Lets heroes live, each for ten years at most, and their heirs after them. Says how each life ended, and why.</summary>
internal static class Lives
{
    private const int Generations = 5;
    private const int MostYears = 10;
    private const int MostThreads = 4;

    public static int Run(int count, bool onTheLongRoad = false)
    {
        var tables = Catalogues.Load();
        var start = Stopwatch.GetTimestamp();
        // Rounded up, so that there are enough: 12 lives need 3 lines, which live 15, and the last
        // 3 are left out below.
        var lines = new List<Past>[(count + Generations - 1) / Generations];
        // Each line fills the slot of its own seed, so the order of the printout does not depend
        // on which thread is done first.
        Parallel.For(0, lines.Length, new ParallelOptions { MaxDegreeOfParallelism = MostThreads }, seed => lines[seed] = LiveOn(tables, seed, onTheLongRoad));

        var lives = lines.SelectMany(line => line).Take(count).ToList();
        foreach (var life in lives)
            Console.WriteLine(life);

        Console.WriteLine($"\n{lives.Count(life => life.HasHeir)} of {count} lives reached their heir. A life took {lives.Average(life => life.Seconds):0.0} s of computing and {lives.Average(life => life.Years):0.0} years; all together {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s.");
        TellFights(lives);
        TellStocks(lives);
        return 0;
    }

    private static void TellFights(List<Past> lives)
    {
        Console.WriteLine("\nfights and visits: won, lost");
        // Lives of one line give the same record. Without Distinct its fights would be counted
        // again for every heir.
        foreach (var kind in lives.Select(life => life.Record).Distinct().SelectMany(record => record.Fights).GroupBy(fight => fight.Key).OrderBy(kind => kind.Key))
            Console.WriteLine($"{kind.Key,-44} {kind.Sum(fight => fight.Value.Won),6} {kind.Sum(fight => fight.Value.Lost),6}");
    }

    private static void TellStocks(List<Past> lives)
    {
        Console.WriteLine("\nearned in a line, at worst and at best");
        // Once for each line, as with the fights, so worst and best compare lines and not lives.
        var lines = lives.Select(life => life.Record.Earned).Distinct().ToList();
        foreach (var stock in Enum.GetValues<Stock>())
            Console.WriteLine($"{stock,-8} {lines.Min(earned => earned[(int)stock]),8} {lines.Max(earned => earned[(int)stock]),8}");
    }

    /// <summary>So many lives, one after the other. Where nobody inherits the lamp, somebody else lights one.</summary>
    private static List<Past> LiveOn(Catalogues tables, int seed, bool onTheLongRoad)
    {
        var lives = new List<Past>();
        var line = new SimulatedLine(tables, seed, onTheLongRoad);
        while (lives.Count < Generations)
        {
            var start = Stopwatch.GetTimestamp();
            // The record goes on counting through the line, so the losses so far are noted, to be
            // taken off afterwards: 7 before and 12 after make 5 in this life.
            var lostBefore = line.Record.Fights.ToDictionary(fight => fight.Key, fight => fight.Value.Lost);
            line.Hero.LiveUntil(MostYears * GameConstants.TicksPerYear);
            // Only what was lost in this life counts, and a kind of fight not met before starts
            // from 0. Pastimes are left out, since losing them holds nobody up.
            var (hardest, lost) = line.Record.Fights
                .Where(fight => !IsPastime(fight.Key))
                .Select(fight => (fight.Key, Lost: fight.Value.Lost - lostBefore.GetValueOrDefault(fight.Key)))
                .MaxBy(fight => fight.Lost);
            // Has to come before GoOn: the Past reads the line's present hero, and the line is
            // about to pass to the next.
            lives.Add(new Past(seed, line, Stopwatch.GetElapsedTime(start).TotalSeconds, $"; lost most at {hardest}, {lost} times"));
            // Without an heir a new line starts from a seed far from the first: seed 2 after three
            // lives becomes 3002. The list goes on, so it still gets its five lives.
            if (!line.GoOn())
                line = new SimulatedLine(tables, seed + (1000 * lives.Count), onTheLongRoad);
        }

        return lives;
    }

    /// <summary>Tales and steps are tried for the fun of it, and nobody waits for them.</summary>
    private static bool IsPastime(string kind) => kind.StartsWith(nameof(BattleKind.Challenge)) || kind.StartsWith(nameof(BattleKind.Gauntlet));

    private sealed class Past(int seed, SimulatedLine line, double seconds, string tries)
    {
        /// <summary>
        /// Text, heir and years are worked out at once and kept, because the line moves on to other
        /// heroes. Record is read from the line later, when it holds everything.
        /// </summary>
        private readonly string text = Describe(seed, line.Hero) + tries;

        public bool HasHeir { get; } = line.Hero.Succession is not null;

        public double Seconds => seconds;

        public LifeRecord Record => line.Record;

        public double Years { get; } = line.Life.Progress.Calendar.TicksElapsed / (double)GameConstants.TicksPerYear;

        public override string ToString() => text;

        /// <summary>
        /// How the life ended is tested in order: no succession names what held the hero up, then
        /// comes a succession that was paid for, and whatever is left was handed on freely.
        /// </summary>
        private static string Describe(int seed, SimulatedLife hero)
        {
            var life = hero.Life;
            var progress = life.Progress;
            return $"{seed,3} life {progress.Lineage.RunCount} {FactionCatalogue.NameOf(life.Hero.Faction!),-13} {progress.Calendar.TicksElapsed / (double)GameConstants.TicksPerYear,4:0.0} years"
                + $" level {life.Hero.Level,3} rank {life.Hero.Rank} {Ending(hero)}";
        }

        /// <summary>Whoever pays has been held up by something.</summary>
        private static string Ending(SimulatedLife hero) =>
            hero.Succession is null ? $"NO HEIR: {hero.WhatHolds}"
            : hero.Life.Progress.Milestones.SuccessionPaid ? $"paid to hand on the lamp, at {hero.Life.Events.StoryEvent?.Id}"
            : "handed on the lamp";
    }
}
