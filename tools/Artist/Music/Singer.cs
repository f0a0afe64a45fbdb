using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Whoever takes one breath, or one stroke of the bow, for notes that touch.</summary>
internal abstract class Singer : Instrument
{
    public override bool Sings => true;

    /// <summary>Seconds that it may sound after its last note.</summary>
    protected abstract double Fade { get; }

    public override float[] Play(IReadOnlyList<Touch> notes, RandomSource dice)
    {
        var tone = new float[(int)(Rate * (notes[^1].Start + notes[^1].Length - notes[0].Start + Fade))];
        var sample = Begin(notes[0], dice);
        var current = 0;
        for (var i = 0; i < tone.Length; i++)
        {
            var time = notes[0].Start + (i / (double)Rate);
            while (current + 1 < notes.Count && time >= notes[current + 1].Start)
                current++;

            var since = time - notes[current].Start;
            tone[i] = sample(notes[current], since, Wanted(notes, current, since));
        }

        return tone;
    }

    /// <summary>Gives one sample after the other: the note that sounds, the seconds since it began, and how loud it wants to be.</summary>
    protected abstract Func<Touch, double, double, float> Begin(Touch first, RandomSource dice);

    /// <summary>A long note opens a little, the last one of a breath is let go, and between two there is a small dip.</summary>
    private static double Wanted(IReadOnlyList<Touch> notes, int current, double since)
    {
        var note = notes[current];
        if (since > note.Length)
            return 0;

        var share = since / note.Length;
        var loudness = note.Loudness + ((note.LoudnessAtEnd - note.Loudness) * share);
        if (note.Length > .8)
            loudness += (1.6 * Math.Sin(Math.PI * share)) - .8;

        if (current == notes.Count - 1)
            loudness -= 7 * Math.Pow(Math.Max(0, share - .45) / .55, 2);

        var again = current > 0 && notes[current - 1].Pitch == note.Pitch;
        var dip = current == 0 ? 0 : (again ? .85 : .35) * Math.Exp(-since / .05);
        return Ear.Ratio(loudness) * (1 - dip);
    }
}
