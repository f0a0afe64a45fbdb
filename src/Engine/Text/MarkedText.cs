using System.Text;

namespace Mistvale.Engine;

/// <summary>
/// A text with marks in it: <c>[b]bold[/]</c>, <c>[i]italic[/]</c>, <c>[red]…[/]</c>, and so <c>blue</c>, <c>jade</c>,
/// <c>gold</c> and <c>soft</c>. Marks may lie within each other; <c>[/]</c> ends the last one. Any other word in brackets is text.
/// </summary>
public sealed class MarkedText
{
    private MarkedText(string plain, List<Span> spans)
    {
        Plain = plain;
        Spans = spans;
    }

    /// <summary>The text as it is read.</summary>
    public string Plain { get; }

    internal IReadOnlyList<Span> Spans { get; }

    public static MarkedText Parse(string text)
    {
        if (!text.Contains('['))
            return AsWritten(text);
        var plain = new StringBuilder(text.Length);
        var spans = new List<Span> { new(0, default) };
        var open = new Stack<Marks>([default]);
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '[' ? text.IndexOf(']', i) : -1;
            if (end < 0 || !Turn(text.AsSpan(i + 1, end - i - 1), open))
            {
                plain.Append(text[i]);
                continue;
            }

            spans.Add(new(plain.Length, open.Peek()));
            i = end;
        }

        return new(plain.ToString(), spans);
    }

    /// <summary>A text in which brackets are brackets, such as one that a player writes.</summary>
    public static MarkedText AsWritten(string text) => new(text, [new(0, default)]);

    /// <summary>Takes the power from marks in a text that somebody else wrote.</summary>
    public static string Escape(string text) => text.Replace("[", "[\u200B");

    private static bool Turn(ReadOnlySpan<char> mark, Stack<Marks> open)
    {
        var now = open.Peek();
        switch (mark)
        {
            case "/" when open.Count > 1:
                open.Pop();
                return true;
            case "b":
                open.Push(now with { Face = Face.Bold });
                return true;
            case "i":
                open.Push(now with { Face = Face.Italic });
                return true;
            case "red":
                open.Push(now with { Colour = Palette.Red });
                return true;
            case "blue":
                open.Push(now with { Colour = Palette.Blue });
                return true;
            case "jade":
                open.Push(now with { Colour = Palette.Jade });
                return true;
            case "gold":
                open.Push(now with { Colour = Palette.Gold });
                return true;
            case "soft":
                open.Push(now with { Colour = Palette.SoftInk });
                return true;
            default:
                return false;
        }
    }

    internal readonly record struct Marks(Face? Face, Color? Colour);

    /// <summary>From this letter on, these marks hold.</summary>
    internal readonly record struct Span(int Start, Marks Marks);
}
