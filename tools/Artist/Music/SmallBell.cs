/*
 * Builds the stroke of a bell by adding up decaying sine waves, one for each entry of Partials.
 * Only the first note is read, and its written length has no effect on the 4.5 seconds returned.
 */
using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>A small bell; its upper partials are gone before one notices them.</summary>
internal sealed class SmallBell : Instrument
{
    private static readonly (double Ratio, double Share, double Ring)[] Partials =
        [(1, 1, 4.6), (1.0035, .45, 4.2), (2, .16, 2), (2.76, .18, 1), (5.4, .04, .3)];

    public override float[] Play(IReadOnlyList<Touch> notes, RandomSource dice)
    {
        var tone = new float[(int)(Rate * 4.5)];
        foreach (var (ratio, share, ring) in Partials)
        {
            for (var i = 0; i < tone.Length; i++)
            {
                var time = i / (double)Rate;
                // The loudness climbs from zero within .004 seconds, so the stroke starts without
                // a click.
                tone[i] += (float)(.7 * notes[0].Force * share * Math.Min(1, time / .004) * Left(i, ring) * Math.Sin(Math.Tau * notes[0].Hertz * ratio * time));
            }
        }

        return tone;
    }
}
