namespace Mistvale.Engine;

/// <summary>A text laid into lines. Measuring needs no window, and the lines are the same on every screen.</summary>
public sealed class TextBlock
{
    private const string Ellipsis = "…";

    // A text must fit the width that was measured for it, whatever rounding does.
    private const float Tolerance = .01f;

    private readonly Fonts fonts;
    private readonly TextLook look;
    private readonly MarkedText text;
    private readonly List<Line> lines = [];
    private readonly List<Piece> pieces = [];

    // Where each letter begins if all stood on one line, and where the last one ends.
    private readonly float[] starts;

    public TextBlock(Fonts fonts, string text, TextLook look, float width = float.PositiveInfinity, int maxLines = int.MaxValue)
        : this(fonts, MarkedText.Parse(text), look, width, maxLines)
    {
    }

    internal TextBlock(Fonts fonts, MarkedText text, TextLook look, float width, int maxLines)
    {
        this.fonts = fonts;
        this.look = look;
        this.text = text;
        starts = Measure();
        Break(width, maxLines);
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        Size = new(MathF.Ceiling(widest), lines.Count * look.LineHeight);
    }

    public Vector2 Size { get; }

    public int LineCount => lines.Count;

    /// <summary>Whether an ellipsis stands for the rest.</summary>
    public bool IsCut { get; private set; }

    internal TextLook Look => look;

    internal List<Line> Lines => lines;

    internal List<Piece> Pieces => pieces;

    /// <summary>Where a letter begins, in a text of one line.</summary>
    internal float StartOf(int letter) => starts[letter];

    /// <summary>How far within its piece a letter begins.</summary>
    internal float StartWithin(in Piece piece, int letter) => piece.IsEllipsis ? 0 : starts[piece.Start + letter] - starts[piece.Start];

    /// <summary>How deep below the top of the block the letters of a line stand.</summary>
    internal float BaselineOf(int line)
    {
        var face = fonts[look.Face];
        var free = look.LineHeight - (face.Ascent + face.Descent) * look.Size;
        return line * look.LineHeight + free / 2 + face.Ascent * look.Size;
    }

    /// <summary>The gap between two letters that is nearest, in a text of one line.</summary>
    internal int GapAt(float x)
    {
        var gap = 0;
        while (gap < starts.Length - 1 && (starts[gap] + starts[gap + 1]) / 2 < x)
            gap++;
        return gap;
    }

    private Face FaceOf(MarkedText.Marks marks) => marks.Face ?? look.Face;

    private float[] Measure()
    {
        var plain = text.Plain;
        var result = new float[plain.Length + 1];
        var span = 0;
        var at = 0f;
        Typeface? face = null;
        Typeface.Letter before = default;
        for (var i = 0; i < plain.Length; i++)
        {
            while (span + 1 < text.Spans.Count && text.Spans[span + 1].Start <= i)
                span++;
            var now = fonts[FaceOf(text.Spans[span].Marks)];
            var letter = now[plain[i]];
            if (now == face)
                at += now.Kerning(before, letter) * look.Size;
            result[i] = at;
            if (!IsUnseen(plain[i]))
                at += letter.Advance * look.Size;
            (face, before) = (now, letter);
        }

        result[^1] = at;
        return result;
    }

    private void Break(float width, int maxLines)
    {
        var ranges = FindLines(width);
        for (var i = 0; i < ranges.Count && i < maxLines; i++)
        {
            if (i == maxLines - 1 && ranges.Count > maxLines)
                AddCutLine(ranges[i].Start, width);
            else
                AddLine(ranges[i].Start, ranges[i].End);
        }
    }

    private List<(int Start, int End)> FindLines(float width)
    {
        var plain = text.Plain;
        var found = new List<(int, int)>();
        var start = 0;
        (int End, int Next) gap = default;
        for (var i = 0; i < plain.Length; i++)
        {
            if (plain[i] == '\n')
            {
                found.Add((start, i));
                start = i + 1;
            }
            else if (plain[i] == ' ')
            {
                gap = (i, i + 1);
            }
            else if (starts[i + 1] - starts[start] > width + Tolerance && i > start)
            {
                // A word too long for any line is broken where it is.
                var (end, next) = gap.End > start ? gap : (i, i);
                found.Add((start, end));
                start = next;
            }
            else if (plain[i] is '-' or '–' or '—')
            {
                gap = (i + 1, i + 1);
            }
        }

        found.Add((start, plain.Length));
        return found;
    }

    private void AddLine(int start, int end)
    {
        AddPieces(start, end);
        lines.Add(new(starts[end] - starts[start]));
    }

    private void AddCutLine(int start, float width)
    {
        IsCut = true;
        var face = fonts[look.Face];
        var room = width - face[Ellipsis[0]].Advance * look.Size;
        var plain = text.Plain;
        var end = start;
        while (end < plain.Length && plain[end] != '\n' && starts[end + 1] - starts[start] <= room)
            end++;
        while (end > start && plain[end - 1] is ' ' or ',' or '.')
            end--;
        AddPieces(start, end);
        var at = starts[end] - starts[start];
        pieces.Add(new(Ellipsis, 0, 1, lines.Count, at, face, null));
        lines.Add(new(at + width - room));
    }

    private void AddPieces(int start, int end)
    {
        for (var i = 0; i < text.Spans.Count; i++)
        {
            var from = Math.Max(start, text.Spans[i].Start);
            var to = i + 1 < text.Spans.Count ? Math.Min(end, text.Spans[i + 1].Start) : end;
            if (from >= to)
                continue;
            var marks = text.Spans[i].Marks;
            pieces.Add(new(text.Plain, from, to - from, lines.Count, starts[from] - starts[start], fonts[FaceOf(marks)], marks.Colour));
        }
    }

    private static bool IsUnseen(char letter) => letter is '\u200B' or '\n' or '\r';

    internal readonly record struct Line(float Width);

    /// <summary>Letters of one look on one line, with the place where they begin.</summary>
    internal readonly record struct Piece(string Text, int Start, int Length, int Line, float X, Typeface Face, Color? Colour)
    {
        public bool IsEllipsis => Text == Ellipsis;
    }
}
