using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>The few things that every sound of the game is played on.</summary>
internal static class Instruments
{
    /// <summary>The notes of the valley, in hertz: D E G A B and on.</summary>
    private static readonly double[] Scale = [293.66, 329.63, 392, 440, 493.88, 587.33, 659.25, 784];

    /// <summary>Each partial has a slightly higher twin; the higher, the softer, the later and the shorter.</summary>
    public static Tone Gong(double pitch = 130)
    {
        double[] partials = [1, 1.49, 2.02, 2.57, 3.11, 3.93, 4.76, 6.1, 7.6, 9.4, 12.1];
        double[] strengths = [1, .8, .75, .7, .62, .55, .5, .42, .34, .25, .16];
        var gong = new Tone(4.5);
        for (var i = 0; i < partials.Length; i++)
        {
            var shorter = Math.Pow(partials[i], .55);
            gong.Sine(pitch * partials[i], strengths[i], 5.2 / shorter, .004 + .03 * i, .03, .12);
            gong.Sine(pitch * partials[i] * 1.006, strengths[i] * .6, 4.6 / shorter, .01 + .03 * i, .03, .12);
        }

        return gong.Breath(_ => 420, time => .9 * Math.Exp(-time / .02), .5, 1);
    }

    /// <summary>A plucked string: a loop as long as one swing, smoothed a little at every round.</summary>
    public static Tone Pluck(int note, double octave = 1, double length = 1.8, double hold = .9965)
    {
        const double Brightness = .35;
        var loop = new double[(int)(Tone.Rate / (Scale[note] * octave))];
        var dice = RandomSource.From(note);
        var plucked = loop.Length / 7;
        var level = 0.0;
        for (var i = 0; i < loop.Length; i++)
        {
            var triangle = i < plucked ? i / (double)plucked : 1 - (i - plucked) / (double)(loop.Length - plucked);
            var pulse = i < plucked ? 1 : -plucked / (double)(loop.Length - plucked);
            level += ((1 - Brightness) * (triangle - .5) * 1.6 + Brightness * pulse + .12 * (dice.NextFloat() * 2 - 1) - level) * .6;
            loop[i] = level;
        }

        var tone = new Tone(length);
        var before = 0.0;
        for (var i = 0; i < tone.Samples.Length; i++)
        {
            var place = i % loop.Length;
            var now = loop[place];
            loop[place] = hold * (now + before) / 2;
            before = now;
            tone.Samples[i] = (float)now;
        }

        return tone;
    }

    /// <summary>Several plucks, one after the other.</summary>
    public static Tone Phrase(double beat, params ReadOnlySpan<int> notes)
    {
        var phrase = new Tone(0);
        for (var i = 0; i < notes.Length; i++)
            phrase.With(Pluck(notes[i]), i * beat);
        return phrase;
    }

    public static Tone Block(double pitch = 820) => new Tone(.16)
        .Sine(pitch, 1, .1, .0008, .1, .006)
        .Sine(pitch * 1.52, .5, .07, .0008)
        .Sine(pitch * 2.7, .2, .035, .0005)
        .Breath(_ => 2400, time => .5 * Math.Exp(-time / .002), .6, 3);

    /// <summary>A sheet that is moved: a rising band of noise in 26 small crackles; falling when it is put away.</summary>
    public static Tone Paper(double length = .24, bool opening = true)
    {
        var dice = RandomSource.From(4);
        var crackles = new (double At, double Strength)[26];
        for (var i = 0; i < crackles.Length; i++)
            crackles[i] = (dice.NextFloat() * length, .3 + dice.NextFloat());
        return new Tone(length).Breath(
            time => opening ? 2200 + 5200 * time / length : 6400 - 3600 * time / length,
            time => (crackles.Where(c => time > c.At).Sum(c => c.Strength * Math.Exp((c.At - time) / .006)) * .55 + .18) * Math.Sin(Math.PI * time / length),
            .55,
            5);
    }

    public static Tone Steel(double pitch = 1, double length = 1.1)
    {
        double[] partials = [2130, 2890, 3710, 4420, 5230, 6370, 7480, 8900];
        var steel = new Tone(length);
        for (var i = 0; i < partials.Length; i++)
            steel.Sine(partials[i] * pitch, .55 / (1 + i * .35), .95 * length / 1.1 / (1 + i * .28), .0006);
        return steel.Breath(_ => 5200, time => 1.1 * Math.Exp(-time / .004), .6, 6);
    }

    public static Tone Swish(double pitch = 1, double length = .22) => new Tone(length).Breath(
        time => (500 + 2300 * Math.Sin(Math.PI * Math.Min(1, time / length * 1.1))) * pitch,
        time => Math.Pow(Math.Sin(Math.PI * Math.Min(1, time / length)), 2),
        .35,
        7);

    public static Tone Drum(double pitch = 1) => new Tone(.6)
        .Sine(92 * pitch, 1, .5, .001, 1.1, .022)
        .Sine(193 * pitch, .35, .22, .001, .4, .02)
        .Breath(_ => 700, time => .7 * Math.Exp(-time / .008), .7, 8);

    /// <summary>Something small that bubbles up or runs out.</summary>
    public static Tone Drops(bool rising)
    {
        var drops = new Tone(0);
        for (var i = 0; i < 5; i++)
        {
            var pitch = 420 * Math.Pow(1.22, rising ? i : 4 - i);
            drops.With(new Tone(.12).Sine(pitch, 1, .11, .004, rising ? -.35 : .35, .03), i * .075, 1 - i * .1);
        }

        return drops;
    }

    /// <summary>A small bell, as for a lamp that is lit.</summary>
    public static Tone Bell(double pitch = 1180) => new Tone(1.8)
        .Sine(pitch, 1, 1.7, .002)
        .Sine(pitch * 2.76, .45, .9, .001)
        .Sine(pitch * 5.4, .2, .4, .0006)
        .Sine(pitch * 1.004, .5, 1.6, .002);
}
