using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Zither, lute and plucked bass: a loop as long as one swing, smoothed a little at every round.</summary>
/// <param name="ring">Seconds until nothing is left to hear.</param>
/// <param name="softness">From 0 (nail) to 1 (thumb).</param>
internal sealed class PluckedString(double ring, double softness) : Instrument
{
    /// <summary>A string that is touched again is quiet after so many seconds.</summary>
    private const double Damped = .6;

    private static readonly (double Hertz, double Width, double Share)[] Box = [(205, 60, .30), (390, 110, .28), (720, 220, .18)];

    public override float[] Play(IReadOnlyList<Touch> notes, RandomSource dice)
    {
        var touch = notes[0];

        // High strings are thin and keep their edge.
        var smoothing = Math.Clamp(.4 * Math.Pow(260 / touch.Hertz, .9), .08, .42);
        var swing = (Rate / touch.Hertz) - smoothing;
        var loop = Bend((int)(swing - .2), touch, dice);
        var rest = swing - loop.Length;
        var bend = (1 - rest) / (1 + rest);
        var hold = Left(Rate / touch.Hertz, ring);
        var damped = Left(Rate / touch.Hertz, touch.Open ? ring * .6 : Damped);
        var lifted = (int)(Rate * touch.Length);
        var tone = new float[lifted + (int)(Rate * (touch.Open ? 2.2 : .7))];
        double before = 0, allIn = 0, allOut = 0;
        for (var i = 0; i < tone.Length; i++)
        {
            var place = i % loop.Length;
            var now = loop[place];
            var smooth = ((1 - smoothing) * now) + (smoothing * before);
            before = now;

            // The loop counts whole samples; this makes up for the share of one that the pitch asks for.
            allOut = (bend * smooth) + allIn - (bend * allOut);
            allIn = smooth;
            loop[place] = allOut * (i < lifted ? hold : damped);
            tone[i] = (float)(now * touch.Force * Math.Min(1, i / 40.0));
        }

        return Resound(tone);
    }

    /// <summary>The finger: a triangle that peaks at a seventh, a little pulse, a little noise; a soft touch takes the edge off.</summary>
    private double[] Bend(int length, Touch touch, RandomSource dice)
    {
        var loop = new double[length];
        var plucked = Math.Max(1, length / 7);
        var edge = Math.Clamp(.75 - (.5 * softness) + (touch.Loudness * .012), .12, .9);
        double level = 0, second = 0;
        for (var i = -length; i < length; i++)
        {
            var at = (i + length) % length;
            var triangle = at < plucked ? at / (double)plucked : 1 - ((at - plucked) / (double)(length - plucked));
            var pulse = at < plucked ? .5 : -.5 * plucked / (length - plucked);
            level += (((triangle - .5) * 1.5) + (.5 * pulse) + (.1 * (dice.NextFloat() - .5)) - level) * edge;
            second += (level - second) * Math.Min(1, edge * 1.6);
            loop[at] = second;
        }

        var mean = loop.Average();
        return [.. loop.Select(value => value - mean)];
    }

    /// <summary>The wooden box under a string: three soft resonances and no glass above.</summary>
    private static float[] Resound(float[] tone)
    {
        var result = new float[tone.Length];
        double air = 0;
        for (var i = 0; i < tone.Length; i++)
        {
            air += (tone[i] - air) * Below(5200);
            result[i] = (float)air;
        }

        foreach (var (hertz, width, share) in Box)
        {
            var radius = Math.Exp(-Math.PI * width / Rate);
            var turn = 2 * radius * Math.Cos(Math.Tau * hertz / Rate);
            double one = 0, two = 0;
            for (var i = 0; i < tone.Length; i++)
            {
                var next = (tone[i] * (1 - radius) * 2) + (turn * one) - (radius * radius * two);
                result[i] += (float)(share * (next - two));
                (two, one) = (one, next);
            }
        }

        return result;
    }
}
