using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>A stretch of sound that is built up layer by layer.</summary>
internal sealed class Tone(double seconds)
{
    public const int Rate = 44100;

    public float[] Samples { get; private set; } = new float[(int)(Rate * seconds)];

    /// <summary>A sine that dies away.</summary>
    /// <param name="pitch">In hertz.</param>
    /// <param name="strength">Loudness among its layers.</param>
    /// <param name="length">Seconds until nothing is left to hear.</param>
    /// <param name="attack">Seconds until it is at its loudest.</param>
    /// <param name="bend">How much higher it starts, as a share of the pitch.</param>
    /// <param name="bendTime">Seconds in which that wears off.</param>
    public Tone Sine(double pitch, double strength, double length, double attack = .002, double bend = 0, double bendTime = .05)
    {
        var phase = 0.0;
        for (var i = 0; i < Samples.Length; i++)
        {
            var time = i / (double)Rate;
            phase += Math.Tau * pitch * (1 + bend * Math.Exp(-time / bendTime)) / Rate;
            Samples[i] += (float)(strength * Math.Min(1, time / attack) * Math.Pow(10, -3 * time / length) * Math.Sin(phase));
        }

        return this;
    }

    /// <summary>A band of noise whose pitch and loudness follow the given curves.</summary>
    public Tone Breath(Func<double, double> pitch, Func<double, double> loudness, double width, int seed)
    {
        var dice = RandomSource.From(seed);
        double low = 0, band = 0, first = 0, second = 0;
        for (var i = 0; i < Samples.Length; i++)
        {
            var time = i / (double)Rate;
            var step = 2 * Math.Sin(Math.PI * Math.Min(.16, pitch(time) / Rate));
            var high = dice.NextFloat() * 2 - 1 - low - width * band;
            band += step * high;
            low += step * band;
            var smoothing = 1 - Math.Exp(-Math.Tau * pitch(time) * 1.2 / Rate);
            first += smoothing * (band - first);
            second += smoothing * (first - second);
            Samples[i] += (float)(second * loudness(time));
        }

        return this;
    }

    /// <summary>Lays another sound over this one, at its own loudness, from a moment on.</summary>
    public Tone With(Tone other, double at = 0, double strength = 1)
    {
        var start = (int)(at * Rate);
        if (Samples.Length < start + other.Samples.Length)
        {
            var longer = Samples;
            Array.Resize(ref longer, start + other.Samples.Length);
            Samples = longer;
        }

        var gain = (float)(strength / Math.Max(1e-6, other.Samples.Max(Math.Abs)));
        for (var i = 0; i < other.Samples.Length; i++)
            Samples[start + i] += other.Samples[i] * gain;
        return this;
    }
}
