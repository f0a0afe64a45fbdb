/*
 * Reads a TrueType face from a resource of the assembly and answers in two scales. Ascent,
 * Descent, advances and kerning are for an em of 1, so TextBlock multiplies them by the size of
 * its look; Measure and Draw work in pixels for GlyphAtlas. Call Measure first, then Draw with the
 * same glyph, pixels and shift, because the box sets the size of the picture.
 */
using System.Runtime.InteropServices;
using StbTrueTypeSharp;

namespace Mistvale.Engine;

/// <summary>Measures of one face in shares of its em size, and its letters as coverage pictures.</summary>
internal sealed unsafe class Typeface
{
    private readonly StbTrueType.stbtt_fontinfo font;
    /// <summary>
    /// Turns the font's own units into shares of the em: with 2048 units to the em, an advance of
    /// 1024 becomes .5, which is 10 at size 20.
    /// </summary>
    private readonly float unit;
    private readonly Dictionary<char, Letter> letters = [];
    private readonly Dictionary<(ushort, ushort), float> kerning = [];

    public Typeface(string file)
    {
        using var stream = typeof(Typeface).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"The face '{file}' was not built into the program.");
        var data = new byte[stream.Length];
        stream.ReadExactly(data);
        font = StbTrueType.CreateFont(data, 0) ?? throw new InvalidDataException($"'{file}' is no TrueType face.");
        unit = StbTrueType.stbtt_ScaleForMappingEmToPixels(font, 1);
        int ascent, descent, gap;
        StbTrueType.stbtt_GetFontVMetrics(font, &ascent, &descent, &gap);
        Ascent = ascent * unit;
        // The font counts depth below the line as negative. Turned round, it can be added to
        // Ascent for the full height, as TextBlock.BaselineOf does.
        Descent = -descent * unit;
    }

    public float Ascent { get; }

    public float Descent { get; }

    public Letter this[char letter]
    {
        get
        {
            // This points into the dictionary, so setting known stores the letter; nothing may be
            // added to letters in between.
            ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(letters, letter, out var exists);
            if (!exists)
            {
                // A character the face lacks gives glyph 0, which is measured and kept like any
                // other.
                var glyph = StbTrueType.stbtt_FindGlyphIndex(font, letter);
                int advance, bearing;
                StbTrueType.stbtt_GetGlyphHMetrics(font, glyph, &advance, &bearing);
                known = new((ushort)glyph, advance * unit);
            }

            return known;
        }
    }

    /// <summary>
    /// Both letters must come from this face, since glyph numbers mean nothing in another; the
    /// order of the pair counts.
    /// </summary>
    public float Kerning(Letter before, Letter after)
    {
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(kerning, (before.Glyph, after.Glyph), out var exists);
        if (!exists)
            known = StbTrueType.stbtt_GetGlyphKernAdvance(font, before.Glyph, after.Glyph) * unit;
        return known;
    }

    /// <summary>The letter's box around its starting point on the line, in pixels.</summary>
    public (int X, int Y, int Width, int Height) Measure(int glyph, float pixels, float shift)
    {
        int left, top, right, bottom;
        var scale = unit * pixels;
        StbTrueType.stbtt_GetGlyphBitmapBoxSubpixel(font, glyph, scale, scale, shift, 0, &left, &top, &right, &bottom);
        return (left, top, right - left, bottom - top);
    }

    /// <summary>Writes how much of each pixel the letter covers.</summary>
    public void Draw(int glyph, float pixels, float shift, Span<byte> coverage, int width, int height)
    {
        var scale = unit * pixels;
        // The third width is the step from row to row: rows lie without gaps, as GlyphAtlas reads
        // them, so coverage needs width * height bytes.
        fixed (byte* first = coverage)
            StbTrueType.stbtt_MakeGlyphBitmapSubpixel(font, first, width, height, width, scale, scale, shift, 0, glyph);
    }

    internal readonly record struct Letter(ushort Glyph, float Advance);
}
