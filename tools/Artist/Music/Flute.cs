/*
 * Makes a flute's sound sample by sample: a few sine partials with filtered noise around them.
 * Begin returns a function that keeps its state between calls, so pitch and force glide from note
 * to note within a group.
 */
using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>A bamboo flute: a nearly pure tone, and the breath around it.</summary>
internal sealed class Flute : Singer
{
    protected override double Fade => .6;

    protected override Func<Touch, double, double, float> Begin(Touch first, RandomSource dice)
    {
        // The pitch starts 1.5 per cent flat and slides up into the first note.
        double phase = 0, hertz = first.Hertz * .985, force = 0, wind = 0, band = 0, low = 0, sway = dice.NextFloat() * 6, wander = 0;
        return (note, since, wanted) =>
        {
            hertz += (note.Hertz - hertz) / (Rate * .016);
            force += (wanted - force) / (Rate * (wanted > force ? .045 : .06));
            wander += ((dice.NextFloat() - .5) * .0009) - (wander * .00002);
            sway += Math.Tau * (4.6 + wander) / Rate;
            var late = Math.Clamp((since - .35) / .9, 0, 1);
            var pitch = hertz * (1 + (.0045 * late * Math.Sin(sway)) + (.0004 * wander));
            phase = (phase + (pitch / Rate)) % 1;

            // Noise around the note, strongest as it begins.
            var step = 2 * Math.Sin(Math.PI * Math.Min(.16, pitch * 2 / Rate));
            // A two-stage filter tuned near the note: band reads the old low, then low takes in
            // the new band, so the order matters.
            band += step * ((dice.NextFloat() * 2) - 1 - low - (.5 * band));
            low += step * band;
            wind += (band - wind) * .35;
            // The breath starts at .095 and sinks towards .020.
            var air = (.020 + (.075 * Math.Exp(-since / .05))) * 2.2 * wind;
            return (float)(force * (((1 + (.07 * late * Math.Sin(sway + .8))) * Tone(Math.Tau * phase, force)) + air));
        };
    }

    private static double Tone(double angle, double force)
    {
        // Overtones grow with force, so loud notes are brighter as well as stronger.
        var bright = .35 + (.65 * Math.Min(1, force * 1.1));
        return Math.Sin(angle)
            + (.30 * bright * Math.Sin(2 * angle))
            + (.15 * bright * bright * Math.Sin(3 * angle))
            + (.035 * bright * bright * Math.Sin(4 * angle));
    }
}
