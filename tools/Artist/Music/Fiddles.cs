/*
 * Makes the sound of three slightly detuned fiddles, one sample at a time. Begin builds two wave
 * tables for the first note, one dark and one bright, and returns a function that keeps pitch,
 * force and phases between calls. Notes that share that function therefore slide into each other
 * instead of starting afresh.
 */
using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Old fiddles that share a part: slow to speak, dark, never quite together. Low down they carry the others.</summary>
internal sealed class Fiddles : Singer
{
    private const int Swing = 2048;

    /// <summary>
    /// At 440 Hz the other two play about 439.2 and 441.0, so the three drift in and out of step.
    /// </summary>
    private static readonly (double Apart, double Share)[] Players = [(1, .62), (.9981, .24), (1.0023, .22)];

    protected override double Fade => 1.4;

    protected override Func<Touch, double, double, float> Begin(Touch first, RandomSource dice)
    {
        // Both tables are shaped for the first pitch and serve all notes of the group.
        var (soft, firm) = (Gut(first.Hertz, 1.9), Gut(first.Hertz, 1.25));
        double[] phases = [0, .06, .11];
        double hertz = first.Hertz, force = 0, sway = dice.NextFloat() * 6, wander = 0, hair = 0;
        return (note, since, wanted) =>
        {
            hertz += (note.Hertz - hertz) / (Rate * .022);
            // The rise takes at most .16 seconds and less on short notes: .11 for one of half a
            // second.
            force += (wanted - force) / (Rate * (wanted > force ? Math.Min(.16, note.Length * .22) : .2));
            wander += ((dice.NextFloat() - .5) * .0012) - (wander * .00003);
            sway += Math.Tau * (5 + wander) / Rate;
            // Vibrato is absent until .4, then grows to its full depth at 1.2.
            var pitch = hertz * (1 + (.0028 * Math.Clamp((since - .4) / .8, 0, 1) * Math.Sin(sway)) + (.0006 * wander));
            var edge = Math.Min(1, force * .8);
            double sum = 0;
            for (var i = 0; i < phases.Length; i++)
            {
                phases[i] = (phases[i] + (pitch * Players[i].Apart / Rate)) % 1;
                var (dark, bright) = (At(soft, phases[i]), At(firm, phases[i]));
                sum += (dark + ((bright - dark) * edge)) * Players[i].Share;
            }

            hair += (dice.NextFloat() - .5 - hair) * .2;
            return (float)(force * ((sum * .95) + (hair * .03)));
        };
    }

    private static double At(double[] swing, double phase)
    {
        var at = phase * Swing;
        var index = (int)at;
        return swing[index] + ((swing[index + 1] - swing[index]) * (at - index));
    }

    /// <summary>One swing of a bowed gut string in a wooden box.</summary>
    /// <param name="slope">How quickly its partials grow softer: softly played, quickly.</param>
    private static double[] Gut(double hertz, double slope)
    {
        static double Hill(double at, double top, double width) => Math.Exp(-Math.Pow((at - top) / width, 2));

        // The extra entry repeats the start of the swing, so At can read index + 1 at the very
        // end.
        var swing = new double[Swing + 1];
        // Stops below 5200 Hz and at 39 partials, so high notes get fewer.
        for (var n = 1; n * hertz < 5200 && n < 40; n++)
        {
            var at = n * hertz;
            var box = .55 + (1.1 * Hill(at, 290, 150)) + (.8 * Hill(at, 560, 190)) + (.3 * Hill(at, 1500, 500));
            var share = box * at / (at + 110) * Math.Pow(n, -slope);
            for (var i = 0; i < swing.Length; i++)
                swing[i] += share * Math.Sin((Math.Tau * n * i / Swing) + (n * n * .35));
        }

        // Brings each table to the same level, so that mixing dark with bright changes the colour
        // more than the loudness.
        var power = Math.Sqrt(swing.Average(value => value * value)) * 1.6;
        return [.. swing.Select(value => value / power)];
    }
}
