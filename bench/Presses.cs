/*
 * Plays many simulated lives through a RestlessHand, each from its own seed, and reports what made
 * them fail. Run keeps several workers busy until the time is up. They share the seed counter, the
 * count of lives and two concurrent dictionaries, one for kinds of faults and one for the types
 * met. Press plays one life and hands back its fault or null, and KindOf folds like faults into
 * one. Again plays a single known seed.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Mistvale.Battle;
using Mistvale.Hand;
using Mistvale.World;

namespace Mistvale.Bench;

/// <summary>Lets restless hands press the real screens, life after life, and tells what broke under them.</summary>
internal static class Presses
{
    private const int Hands = 3;
    private const int DeedsPerLife = 1500;

    /// <summary>With seeds that nobody has tried yet.</summary>
    public static int Run(double minutes)
    {
        var tables = Catalogues.Load();
        var start = Stopwatch.GetTimestamp();
        // Each life takes the next number after this random start, so no two lives of a run share
        // a seed.
        var next = Random.Shared.Next(1 << 24);
        var (lives, faults, seen) = (0, new ConcurrentDictionary<string, int>(), new ConcurrentDictionary<Type, int>());
        Parallel.For(0, Hands, new ParallelOptions { MaxDegreeOfParallelism = Hands }, _ =>
        {
            // The clock is looked at only between lives, so a life that has begun is played out
            // even when time runs out.
            while (Stopwatch.GetElapsedTime(start).TotalMinutes < minutes)
            {
                var fault = Press(tables, Interlocked.Increment(ref next), seen);
                Interlocked.Increment(ref lives);
                // AddOrUpdate answers 1 just for the first fault of its kind, so its message is
                // printed once and later ones are only counted.
                if (fault is not null && faults.AddOrUpdate(KindOf(fault), 1, (_, count) => count + 1) == 1)
                    Console.WriteLine($"{DateTime.Now:HH:mm} {fault.Message}\n");
            }
        });

        Console.WriteLine($"{lives} lives of {DeedsPerLife} deeds in {Stopwatch.GetElapsedTime(start).TotalMinutes:0} minutes; {faults.Values.Sum()} ended early.");
        foreach (var (kind, count) in faults.OrderByDescending(fault => fault.Value))
            Console.WriteLine($"{count,5} {kind}");

        TellWhatWasSeen(seen);
        return faults.IsEmpty ? 0 : 1;
    }

    /// <summary>Does again what this seed did.</summary>
    public static int Again(int seed)
    {
        var seen = new ConcurrentDictionary<Type, int>();
        Console.WriteLine(Press(Catalogues.Load(), seed, seen)?.Message ?? "Nothing broke.");
        TellWhatWasSeen(seen);
        return 0;
    }

    /// <summary>
    /// Only a HandFault becomes a result; any other exception leaves this method.
    /// </summary>
    private static HandFault? Press(Catalogues tables, int seed, ConcurrentDictionary<Type, int> seen)
    {
        using var hand = new RestlessHand(tables, seed);
        try
        {
            hand.PressOn(DeedsPerLife);
            return null;
        }
        catch (HandFault fault)
        {
            return fault;
        }
        finally
        {
            // This runs after a fault too, so what a broken life had seen still counts.
            foreach (var (kind, count) in hand.Known.Seen)
                seen.AddOrUpdate(kind, count, (_, before) => before + count);
        }
    }

    /// <summary>The same fault comes up in many lives; its place in the code tells it from others.</summary>
    private static string KindOf(HandFault fault)
    {
        // The first line of the stack that names Mistvale is the innermost one in our own code. It
        // relies on every HandFault carrying an inner exception.
        var where = fault.InnerException!.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains("Mistvale", StringComparison.Ordinal))?.Trim();
        // Without digits, "index 12" and "index 7" become the same kind.
        var what = new string([.. fault.InnerException.Message.Where(letter => !char.IsDigit(letter)).Take(60)]);
        return $"{what} {where}";
    }

    private static void TellWhatWasSeen(IReadOnlyDictionary<Type, int> shown)
    {
        var all = typeof(Screens.MistvaleGame).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Panel)))
            .Concat(typeof(BattleScript).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(BattleScript))))
            .Where(type => type is { IsAbstract: false, IsNested: false });
        Console.WriteLine($"\nSeen: {string.Join(", ", shown.OrderBy(kind => kind.Value).Select(kind => $"{kind.Key.Name} {kind.Value}"))}");
        Console.WriteLine($"Never seen: {string.Join(", ", all.Where(type => !shown.ContainsKey(type)).Select(type => type.Name))}");
    }
}
