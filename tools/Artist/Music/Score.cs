namespace Mistvale.Artist;

/// <summary>
/// A piece as it is written by hand. A line a voice, an empty line between two rows; bars stand between strokes, and
/// the signs in a bar share it evenly: a note (D4), its holding on (-), a rest (.), two notes at once (G2+D3).
/// A drum has O (middle), o (edge), x (stick). What follows a # is a remark.
/// </summary>
internal sealed class Score
{
    private static readonly Dictionary<string, double> Marks = new()
    {
        ["pp"] = -13,
        ["p"] = -9,
        ["mp"] = -5.5,
        ["mf"] = -2.5,
        ["f"] = 0,
    };

    private readonly Dictionary<string, Section> sections = [];
    private string[] form = [];

    private Score(string name) => Name = name;

    public string Name { get; }

    /// <summary>Beats a minute.</summary>
    public double Tempo { get; private set; } = 60;

    /// <summary>Beats a bar.</summary>
    public int Beats { get; private set; } = 4;

    /// <summary>Of the whole piece, in decibels below the loudest that there is.</summary>
    public double Loudness { get; private set; } = -26;

    public List<Voice> Voices { get; } = [];

    /// <summary>The sections in the order in which they are played, and the bar in which each begins.</summary>
    public List<(int Bar, Section Section)> Plan { get; } = [];

    public int Bars { get; private set; }

    public double Seconds => SecondsAt(Bars * Beats);

    public double SecondsAt(double beat) => beat * 60 / Tempo;

    public static Score Read(string name, IEnumerable<string> lines)
    {
        var score = new Score(name);
        Section? section = null;
        foreach (var line in lines.Where(line => !line.StartsWith('#')).Select(line => line.Trim()).Append(""))
        {
            if (line == "")
                section?.EndRow();
            else if (line.StartsWith('['))
                section = score.Open(line[1..line.IndexOf(']')]);
            else if (section is null)
                score.ReadHeading(Words(line));
            else
                ReadLine(section, line);
        }

        foreach (var part in score.form)
            score.Append(score.sections[part]);

        return score;
    }

    private static string[] Words(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static double Number(string word) => double.Parse(word);

    private Section Open(string name) => sections[name] = new Section(name);

    private void ReadHeading(string[] words)
    {
        switch (words)
        {
            case ["tempo", var tempo]:
                Tempo = Number(tempo);
                break;
            case ["beats", var beats]:
                Beats = (int)Number(beats);
                break;
            case ["loudness", var loudness]:
                Loudness = Number(loudness);
                break;
            case ["form", .. var order]:
                form = order;
                break;
            case ["voice", var voice, var instrument, var gain, var side]:
                Voices.Add(new(voice, instrument, Number(gain), Number(side)));
                break;
            default:
                throw new FormatException($"{Name}: '{string.Join(' ', words)}' is no heading.");
        }
    }

    /// <summary>A voice, how loud it is (p, or p&lt;mf for a swell over the whole line), and its bars.</summary>
    private static void ReadLine(Section section, string line)
    {
        var parts = line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var words = Words(parts[0]);
        var marks = words[1].Split('<', '>');
        var (from, to) = (Marks[marks[0]], Marks[marks[^1]]);
        var bars = parts[1..];
        double Swell(int bar) => from + ((to - from) * bar / bars.Length);
        section.Add(words[0], [.. bars.Select((signs, i) => new Section.Bar(signs, Swell(i), Swell(i + 1)))]);
    }

    private void Append(Section section)
    {
        Plan.Add((Bars, section));
        foreach (var (name, bars) in section.Lines)
        {
            var voice = Voices.Find(voice => voice.Name == name) ?? throw new FormatException($"{Name}, {section.Name}: nobody plays {name}.");
            for (var i = 0; i < bars.Count; i++)
                Write(voice, (Bars + i) * Beats, bars[i]);
        }

        Bars += section.Length;
    }

    private void Write(Voice voice, double beat, Section.Bar bar)
    {
        var signs = Words(bar.Signs);
        var step = Beats / (double)signs.Length;
        double Swell(int sign) => bar.Loudness + ((bar.LoudnessAtEnd - bar.Loudness) * sign / signs.Length);
        for (var i = 0; i < signs.Length; i++)
        {
            var start = beat + (i * step);
            if (signs[i] == "-")
                HoldOn(voice.Notes, start, step, Swell(i + 1));
            else if (signs[i] != ".")
                voice.Notes.AddRange(signs[i].Split('+').Select(sign => new Note(start, step, PitchOf(sign), Swell(i), Swell(i + 1))));
        }
    }

    private static void HoldOn(List<Note> notes, double end, double step, double loudness)
    {
        for (var i = 0; i < notes.Count; i++)
        {
            if (Math.Abs(notes[i].End - end) < 1e-6)
                notes[i] = notes[i] with { Length = notes[i].Length + step, LoudnessAtEnd = loudness };
        }
    }

    private static int PitchOf(string sign) => sign switch
    {
        "O" => Note.DrumMiddle,
        "o" => Note.DrumEdge,
        "x" => Note.DrumStick,
        _ => "C D EF G A B".IndexOf(sign[0]) + (12 * (sign[1] - '0' + 1)),
    };
}
