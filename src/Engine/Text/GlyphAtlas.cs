using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Mistvale.Engine;

/// <summary>Letters drawn once for the pixels at hand and kept side by side in a few textures.</summary>
internal sealed class GlyphAtlas : IDisposable
{
    // Most screens need no more than the first page; a large one would take its time at the start.
    private const int FirstPageSize = 512;
    private const int PageSize = 1024;

    // A letter may begin between two pixels; a quarter is as fine as the eye follows.
    private const int Shifts = 4;

    private readonly Dictionary<(Typeface, ushort, int, int), Glyph> glyphs = [];
    private readonly List<Page> pages = [];
    private byte[] coverage = new byte[4096];
    private float pixelsPerUnit;

    /// <summary>The letter for a starting point whose part of a pixel is <paramref name="fraction"/>.</summary>
    public Glyph Find(Typeface face, ushort letter, float pixels, float fraction)
    {
        var size = (int)MathF.Round(pixels * 4);
        var shift = (int)(fraction * Shifts);
        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(glyphs, (face, letter, size, shift), out var exists);
        if (!exists)
            glyph = Draw(face, letter, size / 4f, shift / (float)Shifts);
        return glyph;
    }

    /// <summary>Hands new letters to the graphics device. Call it before anything is drawn with them.</summary>
    public void Upload()
    {
        foreach (var page in pages)
            page.Upload();
    }

    /// <summary>After the window changed, letters are needed in another size: forgets those it has.</summary>
    public void DrawFor(float scale)
    {
        if (pixelsPerUnit == scale)
            return;
        pixelsPerUnit = scale;
        glyphs.Clear();
        Dispose();
        pages.Clear();
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Dispose();
    }

    private Glyph Draw(Typeface face, ushort letter, float pixels, float shift)
    {
        var (x, y, width, height) = face.Measure(letter, pixels, shift);
        if (width <= 0 || height <= 0 || width > PageSize - 2 || height > PageSize - 2)
            return default;
        if (coverage.Length < width * height)
            coverage = new byte[width * height];
        Array.Clear(coverage, 0, width * height);
        face.Draw(letter, pixels, shift, coverage, width, height);
        if (pages.Count == 0)
            pages.Add(new(FirstPageSize));
        Rectangle place;
        while (!pages[^1].TryPlace(width, height, out place))
            pages.Add(new(PageSize));
        var page = pages[^1];
        page.Write(place, coverage);
        return new(page, new Vector4(place.Left, place.Top, place.Right, place.Bottom) / page.Size, x, y, width, height);
    }

    /// <summary>A letter's picture, and where it lies from the starting point on the line.</summary>
    internal readonly record struct Glyph(Page? Page, Vector4 From, int X, int Y, int Width, int Height);

    /// <summary>One texture full of letters. It fills without a device and is handed over when there is one.</summary>
    internal sealed class Page : IDisposable
    {
        private const int Channels = 4;

        // Bytes, as all pictures are: the first upload of any other kind of number costs the start some milliseconds.
        private readonly byte[] pixels;
        private int x = 1;
        private int y = 1;
        private int rowHeight;
        private int firstNew;
        private int endNew;
        private Texture2D? texture;

        public Page(int size)
        {
            Size = firstNew = size;
            pixels = new byte[size * size * Channels];
        }

        public int Size { get; }

        public Texture2D Open(GraphicsDevice device) => texture ??= new(device, Size, Size, false, SurfaceFormat.Color);

        public bool TryPlace(int width, int height, out Rectangle place)
        {
            place = default;
            if (width + 2 > Size)
                return false;
            if (x + width + 1 > Size)
                (x, y, rowHeight) = (1, y + rowHeight + 1, 0);
            place = new(x, y, width, height);
            if (y + height + 1 > Size)
                return false;
            x += width + 1;
            rowHeight = Math.Max(rowHeight, height);
            return true;
        }

        public void Write(Rectangle place, byte[] coverage)
        {
            for (var row = 0; row < place.Height; row++)
            {
                var line = pixels.AsSpan(((place.Y + row) * Size + place.X) * Channels, place.Width * Channels);
                for (var i = 0; i < line.Length; i++)
                    line[i] = coverage[row * place.Width + i / Channels];
            }

            firstNew = Math.Min(firstNew, place.Top);
            endNew = Math.Max(endNew, place.Bottom);
        }

        public void Upload()
        {
            if (endNew <= firstNew || texture is null)
                return;
            texture.SetData(0, new(0, firstNew, Size, endNew - firstNew), pixels, firstNew * Size * Channels, (endNew - firstNew) * Size * Channels);
            (firstNew, endNew) = (Size, 0);
        }

        public void Dispose() => texture?.Dispose();
    }
}
