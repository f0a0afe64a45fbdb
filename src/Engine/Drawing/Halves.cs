namespace Mistvale.Engine;

/// <summary>
/// A picture, and the same picture half as large, a quarter, and so on down to a single pixel. Whoever shows it small takes
/// the one that fits, so that no line of it falls between two pixels.
/// </summary>
internal sealed class Halves
{
    private const int Channels = 4;

    private readonly List<byte[]> levels = [];

    /// <param name="pixels">Four bytes each, colours already multiplied with their alpha.</param>
    /// <param name="isHalved">If not, the picture stays alone.</param>
    public Halves(byte[] pixels, int width, int height, bool isHalved)
    {
        (Width, Height) = (width, height);
        levels.Add(pixels);
        while (isHalved && (width > 1 || height > 1))
        {
            levels.Add(Halve(levels[^1], width, height));
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
    }

    public int Width { get; }

    public int Height { get; }

    public int Count => levels.Count;

    /// <summary>What all of them take.</summary>
    public long Bytes => levels.Sum(level => (long)level.Length);

    public byte[] this[int level] => levels[level];

    /// <summary>Across, then down. What lies beside the middle two counts a little against them, which keeps ink lines crisp.</summary>
    private static byte[] Halve(byte[] from, int width, int height)
    {
        var (toWidth, toHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var narrow = new byte[toWidth * height * Channels];
        for (var y = 0; y < height; y++)
            HalveLine(from, y * width * Channels, width, Channels, narrow, y * toWidth * Channels);

        var to = new byte[toWidth * toHeight * Channels];
        for (var x = 0; x < toWidth; x++)
            HalveLine(narrow, x * Channels, height, toWidth * Channels, to, x * Channels);
        return to;
    }

    /// <param name="step">From one pixel of the line to the next, in both pictures.</param>
    private static void HalveLine(byte[] from, int start, int length, int step, byte[] to, int into)
    {
        for (var i = 0; i < Math.Max(1, length / 2); i++, into += step)
        {
            var before = start + (Math.Max(0, (i * 2) - 1) * step);
            var first = start + (i * 2 * step);
            var second = start + (Math.Min(length - 1, (i * 2) + 1) * step);
            var after = start + (Math.Min(length - 1, (i * 2) + 2) * step);
            var alpha = 255;
            for (var channel = Channels - 1; channel >= 0; channel--)
            {
                var sum = (5 * (from[first + channel] + from[second + channel])) - from[before + channel] - from[after + channel];
                // No colour may outshine its alpha.
                to[into + channel] = (byte)Math.Clamp((sum + 4) / 8, 0, alpha);
                if (channel == Channels - 1)
                    alpha = to[into + channel];
            }
        }
    }
}
