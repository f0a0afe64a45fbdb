using System.Text;

namespace Mistvale.Core;

/// <summary>Cuts texts to a length for display. A Latin letter counts 1, any other character 2, as they are about as wide.</summary>
public static class TextClip
{
    /// <summary>The beginning of the text, with the tail when something was cut off.</summary>
    public static string Clip(this string text, int count, string tail = "…") => text.Clip(0, count, tail);

    /// <summary>The piece that begins at <paramref name="start"/> and is at most <paramref name="count"/> wide; no character is cut in two.</summary>
    public static string Clip(this string text, int start, int count, string tail)
    {
        if (IsCountedByLetters(text))
            return Cut(text, start, count, _ => 1).Piece;
        if (count < 0 || start >= text.EnumerateRunes().Sum(Width))
            return text;
        var (piece, isWhole) = Cut(text, start, count, Width);
        return isWhole ? piece : piece + tail;
    }

    private static int Width(Rune letter) => letter.IsAscii ? 1 : 2;

    /// <summary>Scripts whose characters stand for so much that a tail would only take room.</summary>
    private static bool IsCountedByLetters(string text) =>
        text.Any(letter => letter is (>= '\u0801' and <= '\u4DFF' and not (>= '\u2000' and <= '\u206F')) or (>= '\uAC01' and <= '\uD7A2'));

    private static (string Piece, bool IsWhole) Cut(string text, int start, int count, Func<Rune, int> width)
    {
        var piece = new StringBuilder();
        var at = 0;
        foreach (var letter in text.EnumerateRunes())
        {
            if (at >= start + count)
                return (piece.ToString(), false);
            if (at >= start)
                piece.Append(letter.ToString());
            at += width(letter);
        }

        return (piece.ToString(), true);
    }
}
