using Mistvale.Core;

namespace Mistvale.Artist;

/// <summary>Plays a score. Dice decide only touch and timing; the same score always sounds the same.</summary>
internal static class Band
{
    /// <summary>Seconds that a hand may miss the beat by.</summary>
    private const double Timing = .011;

    /// <summary>Decibels that it may miss the loudness by.</summary>
    private const double Touchiness = 2.2;

    /// <summary>Notes that are no further apart than this belong to one breath.</summary>
    private const double Breath = .03;

    private const double ShareOfHall = .6;

    public static Stereo Play(Score score)
    {
        var piece = new Stereo((int)(score.Seconds * Instrument.Rate));
        var middle = new float[piece.Length];
        foreach (var voice in score.Voices)
        {
            var part = Play(voice, score, piece.Length);
            var side = (voice.Side + 1) * Math.PI / 4;
            piece.Add(part, Math.Cos(side), Math.Sin(side));
            for (var i = 0; i < part.Length; i++)
                middle[i] += part[i];
        }

        piece.Add(Hall.Fill(middle), ShareOfHall);
        piece.Amplify(Ear.Ratio(score.Loudness - Ear.Loudness(piece)));
        return piece;
    }

    private static float[] Play(Voice voice, Score score, int length)
    {
        var part = new float[length];
        var gain = Ear.Ratio(voice.Gain);
        var dice = RandomSource.From(Work.SeedOf(voice.Name));
        var instrument = Instrument.Take(voice.Instrument);
        foreach (var notes in Group(Touch(voice, score, instrument, dice), instrument.Sings))
        {
            var tone = instrument.Play(notes, dice);

            // What rings beyond the end rings into the beginning. Nothing begins before the piece: its first moment would be its last.
            var start = (int)(Math.Max(0, notes[0].Start) * Instrument.Rate);
            for (var i = 0; i < tone.Length; i++)
                part[(start + i) % length] += (float)(tone[i] * gain * Math.Min(1, (tone.Length - i) / 2000.0));
        }

        return part;
    }

    /// <summary>The first beat of a bar leans a little; the hand is never quite on time and never quite as strong.</summary>
    private static List<Touch> Touch(Voice voice, Score score, Instrument instrument, RandomSource dice)
    {
        double Miss() => dice.NextFloat() + dice.NextFloat() - 1;

        var notes = voice.Notes.OrderBy(note => note.Start).ToList();
        var touches = new List<Touch>();
        for (var i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            var lean = note.Start % score.Beats < .01 ? .8 : note.Start % 1 > .01 ? -1 : 0;
            var force = lean + (Touchiness * Miss());
            var late = Timing * Miss() * instrument.Looseness;
            var open = i + 1 == notes.Count || notes[i + 1].Start > note.End + .01;
            touches.Add(new(score.SecondsAt(note.Start) + late, score.SecondsAt(note.Length) - late, note.Pitch, note.Loudness + force, note.LoudnessAtEnd + force, open));
        }

        return touches;
    }

    private static IEnumerable<List<Touch>> Group(List<Touch> notes, bool sings)
    {
        var group = new List<Touch>();
        foreach (var note in notes)
        {
            if (group.Count > 0 && (!sings || note.Start - (group[^1].Start + group[^1].Length) > Breath))
            {
                yield return group;
                group = [];
            }

            group.Add(note);
        }

        if (group.Count > 0)
            yield return group;
    }
}
