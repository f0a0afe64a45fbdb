/*
 * Reduces the colours of a picture to a palette and finds the nearest entry for a colour. Choose
 * counts similar colours together, splits the box with the greatest spread until there are enough
 * boxes or none can be split, and then lets Settle refine their means in three rounds. The
 * resulting ink order is fixed: Nearest returns a place in it, and Value, PaletteBytes and
 * OpacityBytes all follow it. Ink 0 is the empty one throughout.
 */
using System.Numerics;

namespace Mistvale.Artist;

/// <summary>The 255 colours that serve a picture best, beside the empty one. All are kept as they look, multiplied by their opacity.</summary>
internal sealed class InkSet
{
    /// <summary>
    /// With the empty ink this makes at most 256, so each index fits a byte.
    /// </summary>
    private const int Most = 255;

    private readonly Vector4[] inks;
    /// <summary>
    /// Remembers the ink for each packed colour key, so that the search through all inks runs once
    /// per key.
    /// </summary>
    private readonly Dictionary<int, int> found = [];

    private InkSet(Vector4[] inks) => this.inks = inks;

    public static InkSet Choose(ReadOnlySpan<byte> pixels)
    {
        var colours = Count(pixels);
        var boxes = new List<Box> { new(colours) };
        while (boxes.Count < Most)
        {
            // Spread is a weighted sum and not an average, so a box with many colours tends to be
            // split before a small one of equal variety.
            var widest = boxes.MaxBy(box => box.Spread);
            if (widest is null || widest.Spread <= 0)
                break;

            boxes.Remove(widest);
            boxes.AddRange(widest.Split());
        }

        // The empty ink must come first, since Dither leaves index 0 for empty pixels. A picture
        // with nothing visible still has one box, whose mean is zero too.
        var inks = boxes.Select(box => box.Mean).Prepend(Vector4.Zero).ToArray();
        for (var round = 0; round < 3; round++)
            Settle(inks, colours);
        return new InkSet(inks);
    }

    public int Nearest(ReadOnlySpan<float> colour)
    {
        // Six bits per channel: 128 to 131 all become 32 and share an ink, the one found for
        // whichever came first. Channels must lie within 0 to 255, or they would spill into their
        // neighbour's bits.
        var key = ((int)colour[0] >> 2) | (((int)colour[1] >> 2) << 6) | (((int)colour[2] >> 2) << 12) | (((int)colour[3] >> 2) << 18);
        if (!found.TryGetValue(key, out var ink))
            found[key] = ink = Nearest(inks, new Vector4(colour));
        return ink;
    }

    public float Value(int ink, int channel) => inks[ink][channel];

    public byte[] PaletteBytes() => [.. inks.SelectMany(ink => new[] { Unmixed(ink.X, ink.W), Unmixed(ink.Y, ink.W), Unmixed(ink.Z, ink.W) })];

    public byte[] OpacityBytes() => [.. inks.Select(ink => (byte)MathF.Round(ink.W))];

    /// <summary>
    /// Undoes the multiplication, as PNG stores plain colours: 40 at opacity 102 becomes 40 * 255 /
    /// 102 = 100. Below .5 the opacity is written as 0, so the colour does not matter and the
    /// division is avoided.
    /// </summary>
    private static byte Unmixed(float value, float opacity) =>
        opacity < .5f ? (byte)0 : (byte)Math.Clamp(MathF.Round(value * 255 / opacity), 0, 255);

    private static List<(Vector4 Colour, float Count)> Count(ReadOnlySpan<byte> pixels)
    {
        var sums = new Dictionary<int, (Vector4 Sum, float Count)>();
        for (var i = 0; i < pixels.Length; i += 4)
        {
            if (pixels[i + 3] == 0)
                continue;

            // Groups colours by the same key as Nearest, but keeps their true average: one red of
            // 128 and one of 131 give 129.5.
            var key = (pixels[i] >> 2) | ((pixels[i + 1] >> 2) << 6) | ((pixels[i + 2] >> 2) << 12) | ((pixels[i + 3] >> 2) << 18);
            var (sum, count) = sums.GetValueOrDefault(key);
            sums[key] = (sum + new Vector4(pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]), count + 1);
        }

        return [.. sums.Values.Select(entry => (entry.Sum / entry.Count, entry.Count))];
    }

    /// <summary>Moves each ink to the middle of the colours that it stands for.</summary>
    private static void Settle(Vector4[] inks, List<(Vector4 Colour, float Count)> colours)
    {
        var sums = new Vector4[inks.Length];
        var counts = new float[inks.Length];
        foreach (var (colour, count) in colours)
        {
            var ink = Nearest(inks, colour);
            sums[ink] += colour * count;
            counts[ink] += count;
        }

        // Starts at 1 so that the empty ink stays empty, even if faint colours were nearest to it.
        // An ink that no colour chose keeps its place.
        for (var i = 1; i < inks.Length; i++)
        {
            if (counts[i] > 0)
                inks[i] = sums[i] / counts[i];
        }
    }

    private static int Nearest(Vector4[] inks, Vector4 colour)
    {
        var best = 0;
        var distance = float.MaxValue;
        for (var i = 0; i < inks.Length; i++)
        {
            // On a tie the earlier ink wins, so the empty ink goes before any equal to it.
            var d = Vector4.DistanceSquared(inks[i], colour);
            if (d >= distance)
                continue;

            best = i;
            distance = d;
        }

        return best;
    }

    private sealed class Box
    {
        private readonly List<(Vector4 Colour, float Count)> colours;
        private readonly int widestChannel;

        public Box(List<(Vector4 Colour, float Count)> colours)
        {
            this.colours = colours;
            var sum = Vector4.Zero;
            var count = 0f;
            foreach (var entry in colours)
            {
                // Many pixels of one colour weigh less than their number: rare colours are often the eyes and lips.
                sum += entry.Colour * MathF.Sqrt(entry.Count);
                // The square root makes 100 pixels weigh 10 and 4 pixels weigh 2. Settle later
                // weighs by the full count.
                count += MathF.Sqrt(entry.Count);
            }

            Mean = count > 0 ? sum / count : Vector4.Zero;
            var spread = Vector4.Zero;
            foreach (var entry in colours)
                spread += (entry.Colour - Mean) * (entry.Colour - Mean) * MathF.Sqrt(entry.Count);
            for (var channel = 1; channel < 4; channel++)
            {
                if (spread[channel] > spread[widestChannel])
                    widestChannel = channel;
            }

            // A single colour cannot be split, so its spread is set to 0, whatever rounding left
            // in the sum; that is what lets Choose stop early.
            Spread = colours.Count < 2 ? 0 : spread[widestChannel];
        }

        public Vector4 Mean { get; }

        public float Spread { get; }

        public IEnumerable<Box> Split()
        {
            // Colours equal to the mean go to the low half, so each one lands in exactly one box.
            var low = colours.Where(entry => entry.Colour[widestChannel] <= Mean[widestChannel]).ToList();
            var high = colours.Where(entry => entry.Colour[widestChannel] > Mean[widestChannel]).ToList();
            return [new Box(low), new Box(high)];
        }
    }
}
