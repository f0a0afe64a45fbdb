using System.Numerics;

namespace Mistvale.Core;

/// <summary>
/// The game's own dice: small, repeatable on every machine, and part of the save.
/// </summary>
public sealed class RandomSource
{
    private ulong a;
    private ulong b;
    private ulong c;
    private ulong d;
    private ulong? always;
    private uint? loaded;

    public RandomSource(long seed)
    {
        var mix = (ulong)seed;
        a = Scramble(ref mix);
        b = Scramble(ref mix);
        c = Scramble(ref mix);
        d = Scramble(ref mix);
    }

    /// <summary>Always falls in the middle: what happens more often than not does happen.</summary>
    public static RandomSource Even { get; } = new(0) { always = 1UL << 63 };

    /// <summary>Always falls low: every chance comes true, however small.</summary>
    public static RandomSource Kind { get; } = new(0) { always = 0 };

    /// <summary>How often loaded dice were thrown.</summary>
    public int Draws { get; private set; }

    /// <summary>Falls as low or as high as it can, as the bits have it: the lowest for the first draw. What comes after them falls low.</summary>
    public static RandomSource Loaded(uint bits) => new(0) { loaded = bits };

    /// <summary>Four numbers that say where the source stands. Setting them goes on from there.</summary>
    public ulong[] State
    {
        get => [a, b, c, d];
        set => (a, b, c, d) = (value[0], value[1], value[2], value[3]);
    }

    /// <summary>A source that gives the same draws whenever it is made from the same values.</summary>
    public static RandomSource From(params ReadOnlySpan<long> values)
    {
        ulong seed = 0;
        foreach (var value in values)
        {
            seed ^= (ulong)value;
            seed = Scramble(ref seed);
        }

        return new RandomSource((long)seed);
    }

    /// <summary>An integer from <paramref name="low"/> up to, not including, <paramref name="high"/>; an empty range gives its lower bound.</summary>
    public int Next(int low, int high) =>
        high <= low ? low : low + (int)(((NextBits() >> 32) * (ulong)((long)high - low)) >> 32);

    public int Next(int high) => Next(0, high);

    /// <summary>A roll from 0 to 99.</summary>
    public int Percent() => Next(0, 100);

    /// <summary>A number from 0 up to, not including, 1.</summary>
    public float NextFloat() => (NextBits() >> 40) * (1f / (1 << 24));

    /// <summary>Any entry of the list, each as likely as the next; none when the list is empty.</summary>
    public T? Pick<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[Next(0, list.Count)];

    /// <summary>Takes a random entry out of the list; none when the list is empty.</summary>
    public T? Take<T>(IList<T> list)
    {
        if (list.Count == 0)
            return default;

        var index = Next(0, list.Count);
        var entry = list[index];
        list.RemoveAt(index);
        return entry;
    }

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Next(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    private static ulong Scramble(ref ulong state)
    {
        state += 0x9E3779B97F4A7C15;
        var z = state;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }

    private ulong NextBits()
    {
        if (always is { } same)
            return same;

        if (loaded is { } bits)
            return Draws++ < 32 && ((bits >> (Draws - 1)) & 1) == 1 ? ulong.MaxValue : 0;

        var result = BitOperations.RotateLeft(b * 5, 7) * 9;
        var shifted = b << 17;
        c ^= a;
        d ^= b;
        b ^= c;
        a ^= d;
        c ^= shifted;
        d = BitOperations.RotateLeft(d, 45);
        return result;
    }
}
