/*
 * Simulates family lines in parallel and prints average income per stock. Run starts LiveOn for
 * each seed, which fills one Purse over several generations; Live compares the stocks before and
 * after each step of a life and books the gains under the level band. When all lines are done, Run
 * adds up the purses and Tell divides the sums by days, won fights, levels or lives.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Player;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Lets heroes live and says what a day, a won fight, a level and a whole life bring, by the hero's level. Prices are weighed against it.</summary>
internal static class Earnings
{
    private const int Generations = 4;
    /// <summary>
    /// Ends a life's loop if no succession has come by then.
    /// </summary>
    private const int MostYears = 10;
    private const int MostThreads = 4;

    private static readonly Stock[] Stocks = Enum.GetValues<Stock>();

    /// <summary>Around levels 5, 20, 40 and 90.</summary>
    private static readonly (int From, int To)[] Bands = [(1, 9), (15, 25), (35, 45), (80, 100)];

    public static int Run(int count)
    {
        var tables = Catalogues.Load();
        var purses = new Purse[count];
        // Each seed writes to its own slot of the array, so the purses need no lock and their
        // order does not depend on the threads.
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = MostThreads }, seed => purses[seed] = LiveOn(tables, seed));
        Console.WriteLine($"{"",-34}{string.Concat(Stocks.Select(stock => $"{stock,9}"))}");
        for (var band = 0; band < Bands.Length; band++)
        {
            var (from, to) = Bands[band];
            var days = purses.Sum(purse => purse.Ticks[band]) / (double)GameConstants.TicksPerDay;
            var fights = purses.Sum(purse => purse.Fights[band]);
            var levels = purses.Sum(purse => purse.Levels[band]);
            Tell($"level {from} to {to}: a day", purses.Select(purse => purse.ByDay[band]), days);
            Tell("  a won fight", purses.Select(purse => purse.ByFight[band]), fights);
            // Takes the same income as the daily row, but shares it among the levels gained in the
            // band.
            Tell($"  a level ({days / levels:0.0} days)", purses.Select(purse => purse.ByDay[band]), levels);
        }

        Tell("a life", purses.Select(purse => purse.Whole), purses.Sum(purse => purse.Lives));
        return 0;
    }

    /// <summary>
    /// The divisor is at least 1, so a band that nobody reached prints zeros instead of failing.
    /// Stock values serve as indexes here and in Live, so they must run from 0 without gaps.
    /// </summary>
    private static void Tell(string what, IEnumerable<long[]> sums, double share) =>
        Console.WriteLine($"{what,-34}{string.Concat(Stocks.Select(stock => $"{sums.Sum(sum => sum[(int)stock]) / Math.Max(1, share),9:N0}"))}");

    private static Purse LiveOn(Catalogues tables, int seed)
    {
        var purse = new Purse();
        var line = new SimulatedLine(tables, seed);
        // The first life is lived in any case; GoOn is asked for an heir only while fewer than
        // four lives are done.
        do
        {
            purse.Lives++;
            Live(line.Hero, purse);
        }
        while (purse.Lives < Generations && line.GoOn());
        return purse;
    }

    private static void Live(SimulatedLife hero, Purse purse)
    {
        var life = hero.Life;
        var hasWon = false;
        // The handler can only set the flag, so the loop has to clear it before each step, or one
        // victory would count for the rest of the life.
        life.Battle.Happened += happened => hasWon |= happened is BattleEvent.LastBlowFell { IsWon: true };
        while (hero.Succession is null && life.Progress.Calendar.TicksElapsed < MostYears * GameConstants.TicksPerYear)
        {
            // The level before the step chooses the band: a step that leads from 9 to 10 still
            // counts, with its level gained, for levels 1 to 9.
            var (tick, level) = (life.Progress.Calendar.TicksElapsed, life.Hero.Level);
            var held = Stocks.Select(stock => life.Progress.Stocks[stock]).ToArray();
            hasWon = false;
            hero.LiveOn();
            var band = Array.FindIndex(Bands, band => level >= band.From && level <= band.To);
            foreach (var stock in Stocks)
            {
                // A loss counts as nothing: 100 falling to 80 adds 0. Within one step only the net
                // change shows, so 50 earned and 20 spent add 30.
                var gain = Math.Max(0, life.Progress.Stocks[stock] - held[(int)stock]);
                purse.Whole[(int)stock] += gain;
                if (band < 0)
                    continue;

                purse.ByDay[band][(int)stock] += gain;
                if (hasWon)
                    purse.ByFight[band][(int)stock] += gain;
            }

            if (band < 0)
                continue;

            purse.Ticks[band] += life.Progress.Calendar.TicksElapsed - tick;
            purse.Levels[band] += life.Hero.Level - level;
            purse.Fights[band] += hasWon ? 1 : 0;
        }
    }

    /// <summary>What came in, band by band.</summary>
    private sealed class Purse
    {
        public int Lives { get; set; }

        public int[] Ticks { get; } = new int[Bands.Length];

        public int[] Levels { get; } = new int[Bands.Length];

        public int[] Fights { get; } = new int[Bands.Length];

        public long[][] ByDay { get; } = [.. Bands.Select(_ => new long[Stocks.Length])];

        public long[][] ByFight { get; } = [.. Bands.Select(_ => new long[Stocks.Length])];

        public long[] Whole { get; } = new long[Stocks.Length];
    }
}
