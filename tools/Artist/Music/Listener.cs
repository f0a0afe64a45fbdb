using System.Text;

namespace Mistvale.Artist;

/// <summary>Says in numbers what an ear would notice in a piece.</summary>
internal sealed class Listener(Score score, Stereo piece)
{
    /// <summary>Seconds that a second or a tritone may last before it is more than a passing note.</summary>
    private const double Passing = .45;

    /// <summary>Seconds that an untouched string goes on sounding.</summary>
    private const double RingsOn = .8;

    /// <summary>The lamp, as steps on the ladder of the five notes: up one, up three, and home by two single steps.</summary>
    private static readonly int[] Lamp = [1, 3, -1, -1];

    private readonly Voice[] singers = [.. score.Voices.Where(voice => voice.Instrument != "drum")];

    public string Tell()
    {
        var text = new StringBuilder();
        var loudness = Ear.Loudness(piece);
        var peak = piece.Left.Concat(piece.Right).Max(Math.Abs);
        var moments = Ear.Moments(piece, 3).Select(power => Ear.Decibels(power) - loudness).ToArray();
        var quiet = Ear.Moments(piece, .1).Count(power => Ear.Decibels(power) < loudness - 20) / (score.Seconds * 10);
        text.AppendLine($"{score.Name}: {score.Seconds:0} s, {string.Join(", ", score.Plan.Select(part => $"{part.Section.Name} at {score.SecondsAt(part.Bar * score.Beats):0.0}"))}");
        text.AppendLine($"  loudness {loudness:0.0} dB, peak {20 * Math.Log10(peak):0.0} dB, seam {Math.Abs(piece.Left[0] - piece.Left[^1]):0.0000}, lows {Lows():0.0} dB against the rest");
        text.AppendLine($"  every 3 s {string.Concat(moments.Select(moment => "▁▂▃▄▅▆▇█"[(int)Math.Clamp((moment + 16) / 2.6, 0, 7)]))}, {quiet:P0} silence");
        text.AppendLine($"  rubs: {string.Join("; ", Rubs().DefaultIfEmpty("none"))}");
        text.AppendLine($"  the lamp: {string.Join(", ", Themes().Select(theme => $"bar {(int)(theme.Start / score.Beats) + 1} {theme.Voice.Name}"))}");
        return text.ToString();
    }

    /// <summary>Every place where the theme is whole.</summary>
    public IEnumerable<(Voice Voice, double Start, double End)> Themes()
    {
        foreach (var voice in singers)
        {
            var line = voice.Notes.GroupBy(note => note.Start).Select(chord => chord.MaxBy(note => note.Pitch)!).OrderBy(note => note.Start).ToList();
            for (var i = 0; i + Lamp.Length < line.Count; i++)
            {
                if (Enumerable.Range(0, Lamp.Length).All(n => Rung(line[i + n + 1]) - Rung(line[i + n]) == Lamp[n]))
                    yield return (voice, line[i].Start, line[i + Lamp.Length].End);
            }
        }
    }

    /// <summary>Notes that rub against each other for longer than in passing.</summary>
    private IEnumerable<string> Rubs()
    {
        var notes = singers.SelectMany(voice => voice.Notes.Select(note => (Voice: voice, Note: note with { Length = Sounding(voice, note) }))).OrderBy(each => each.Note.Start).ToList();
        for (var i = 0; i < notes.Count; i++)
        {
            for (var j = i + 1; j < notes.Count && notes[j].Note.Start < notes[i].Note.End; j++)
            {
                var seconds = score.SecondsAt(Math.Min(notes[i].Note.End, notes[j].Note.End) - notes[j].Note.Start);
                if (seconds > Passing && Math.Abs(notes[i].Note.Pitch - notes[j].Note.Pitch) is 1 or 2 or 6 or 13 or 18)
                    yield return $"{notes[i].Voice.Name} and {notes[j].Voice.Name} in bar {(int)(notes[j].Note.Start / score.Beats) + 1}, {seconds:0.0} s";
            }
        }
    }

    private double Sounding(Voice voice, Note note)
    {
        if (Instrument.Take(voice.Instrument).Sings)
            return note.Length;

        var next = voice.Notes.Where(other => other.Start > note.Start).Select(other => other.Start).DefaultIfEmpty(double.MaxValue).Min();
        return Math.Min(next - note.Start, note.Length + (RingsOn * score.Tempo / 60));
    }

    /// <summary>What lies below 200 hertz against everything above.</summary>
    private double Lows()
    {
        double first = 0, second = 0, lows = 0, rest = 0;
        foreach (var sample in piece.Left)
        {
            first += (sample - first) * Instrument.Below(260);
            second += (first - second) * Instrument.Below(260);
            lows += second * second;
            rest += (sample - second) * (sample - second);
        }

        return 10 * Math.Log10(lows / rest);
    }

    /// <summary>The place of a note on the ladder D E G A B.</summary>
    private static int Rung(Note note) => (note.Pitch / 12 * 5) + (note.Pitch % 12) switch
    {
        2 => 0,
        4 => 1,
        7 => 2,
        9 => 3,
        11 => 4,
        _ => throw new FormatException($"{note.Pitch} is not a note of the valley."),
    };
}
