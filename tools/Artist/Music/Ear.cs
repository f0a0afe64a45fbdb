namespace Mistvale.Artist;

/// <summary>How loud something is to a person.</summary>
internal static class Ear
{
    /// <summary>Decibels as a factor.</summary>
    public static double Ratio(double decibels) => Math.Pow(10, decibels / 20);

    public static double Decibels(double power) => 10 * Math.Log10(power + 1e-9);

    /// <summary>Decibels below full scale, without the pauses.</summary>
    public static double Loudness(Stereo sound)
    {
        var moments = Moments(sound, .4);
        var heard = moments.Where(power => power > 1e-7).DefaultIfEmpty(1e-7).Average();
        return Decibels(moments.Where(power => power > heard / 10).DefaultIfEmpty(1e-7).Average());
    }

    /// <summary>Power of each stretch of so many seconds, lows weakened and highs lifted a little as an ear does.</summary>
    public static double[] Moments(Stereo sound, double seconds)
    {
        var size = (int)(seconds * Instrument.Rate);
        var moments = new double[sound.Length / size];
        foreach (var side in new[] { sound.Left, sound.Right })
        {
            double low = 0, lower = 0, dull = 0;
            for (var i = 0; i < moments.Length * size; i++)
            {
                low += (side[i] - low) * Instrument.Below(60);
                var cut = side[i] - low;
                lower += (cut - lower) * Instrument.Below(60);
                cut -= lower;
                dull += (cut - dull) * Instrument.Below(1570);
                var heard = cut + (.58 * (cut - dull));
                moments[i / size] += heard * heard / size;
            }
        }

        return moments;
    }
}
