/*
 * Builds the sound of one drum stroke from a few fading sine waves and a short burst of smoothed
 * noise. Play chooses the partials by the stroke's pitch code and sums them into an empty buffer,
 * then Pat adds the noise on top. Both scale with the stroke's force.
 */
using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>A frame drum under a flat hand: the middle, the edge, and a stick on its rim.</summary>
internal sealed class FrameDrum : Instrument
{
    private static readonly Partial[] Middle = [new(86, 1, .62, .5), new(171, .30, .25, .2), new(262, .12, .12, 0)];
    private static readonly Partial[] Edge = [new(128, .55, .34, .25), new(236, .40, .2, .1), new(391, .2, .12, 0)];
    private static readonly Partial[] Rim = [new(640, .5, .07, 0), new(985, .35, .05, 0), new(1710, .12, .03, 0)];

    public override double Looseness => .5;

    public override float[] Play(IReadOnlyList<Touch> notes, RandomSource dice)
    {
        var stroke = notes[0];
        var tone = new float[(int)(Rate * .8)];
        var partials = stroke.Pitch switch
        {
            Note.DrumMiddle => Middle,
            Note.DrumEdge => Edge,
            _ => Rim,
        };
        foreach (var partial in partials)
        {
            var phase = 0.0;
            for (var i = 0; i < tone.Length; i++)
            {
                var time = i / (double)Rate;
                // The phase is summed sample by sample because the pitch slides: the first partial
                // of Middle starts at 86 * 1.5 = 129 Hz and sinks towards 86 with a time constant
                // of 25 ms.
                phase += Math.Tau * partial.Hertz * (1 + (partial.Fall * Math.Exp(-time / .025))) / Rate;
                tone[i] += (float)(stroke.Force * partial.Share * Math.Min(1, time / .003) * Left(i, partial.Ring) * Math.Sin(phase));
            }
        }

        Pat(tone, stroke, dice);
        return tone;
    }

    /// <summary>The palm, or the stick, on the skin.</summary>
    private static void Pat(float[] tone, Touch stroke, RandomSource dice)
    {
        double felt = 0, softer = 0;
        // A twentieth of a second is 2400 samples, by which time the fading below has come down to
        // about 0.4 per cent.
        for (var i = 0; i < Rate / 20; i++)
        {
            felt += ((dice.NextFloat() * 2) - 1 - felt) * (stroke.Pitch == Note.DrumStick ? .3 : .09);
            softer += (felt - softer) * .3;
            tone[i] += (float)(stroke.Force * 1.2 * softer * Math.Exp(-i / (Rate * .009)));
        }
    }

    /// <param name="Fall">How much higher it begins, as a share of its pitch.</param>
    private sealed record Partial(double Hertz, double Share, double Ring, double Fall);
}
