/*
 * Holds a whole music file in memory and notes where each packet lies in it. Read does all the
 * work before it hands the object out: ReadPages walks the pages, gathers the packets, checks the
 * two headers, takes skip and chapters from them and drops them. Packet 0 is therefore the first
 * one with sound. Broken content ends in an InvalidDataException, which the player logs before it
 * goes quiet.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Mistvale.Engine;

/// <summary>A piece as it is stored: Opus in Ogg, in packets of 20 milliseconds. Its chapters are the places to begin at.</summary>
internal sealed class MusicFile
{
    public const int Rate = 48000;
    public const int SamplesAPacket = Rate / 50;

    /// <summary>
    /// The fixed part of a page; its last byte, at 26, counts the lengths that follow.
    /// </summary>
    private const int HeaderSize = 27;

    private readonly byte[] content;
    private readonly List<Range> packets = [];

    private MusicFile(byte[] content) => this.content = content;

    /// <summary>Samples before the first that is meant to be heard.</summary>
    public int Skipped { get; private set; }

    /// <summary>Samples that are meant to be heard.</summary>
    public int Length { get; private set; }

    /// <summary>Samples at which the sections begin.</summary>
    public IReadOnlyList<int> Chapters { get; private set; } = [0];

    /// <summary>
    /// A view into the content, not a copy.
    /// </summary>
    public ReadOnlySpan<byte> Packet(int index) => content.AsSpan(packets[index]);

    /// <exception cref="InvalidDataException">It is no music.</exception>
    public static MusicFile Read(string path)
    {
        var file = new MusicFile(File.ReadAllBytes(path));
        try
        {
            file.ReadPages();
        }
        catch (ArgumentOutOfRangeException fault)
        {
            // Slices that reach beyond the content throw, and the reading relies on that instead
            // of checking each length.
            throw new InvalidDataException("It is cut short.", fault);
        }

        return file;
    }

    private void ReadPages()
    {
        var end = 0L;
        for (var at = 0; at < content.Length;)
        {
            var page = content.AsSpan(at);
            if (!page.StartsWith("OggS"u8))
                throw new InvalidDataException("It isn't Ogg.");

            // Overwritten page by page, so the last page's position remains: all samples up to the
            // end, skipped ones included.
            end = BinaryPrimitives.ReadInt64LittleEndian(page[6..]);
            var lengths = page.Slice(HeaderSize, page[26]);
            at += HeaderSize + lengths.Length;
            var packetStart = at;
            foreach (var length in lengths)
            {
                // Lengths of 255, 255 and 10 make one packet of 520 bytes. One of exactly 255 is
                // closed by a length of 0.
                at += length;

                // A length of 255 says that the packet goes on.
                if (length == byte.MaxValue)
                    continue;

                packets.Add(packetStart..at);
                packetStart = at;
            }
        }

        // Two headers and at least one packet of sound.
        if (packets.Count < 3 || !Packet(0).StartsWith("OpusHead"u8) || !Packet(1).StartsWith("OpusTags"u8))
            throw new InvalidDataException("It isn't Opus.");

        Skipped = BinaryPrimitives.ReadUInt16LittleEndian(Packet(0)[10..]);
        Chapters = ReadChapters(Packet(1));
        // Only after both headers are read, as this shifts every index.
        packets.RemoveRange(0, 2);
        // The last packet may be filled up beyond the end: 100 packets hold 96000 samples, but an
        // end of 95000 with 312 skipped leaves 94688.
        Length = (int)Math.Min(end, (long)packets.Count * SamplesAPacket) - Skipped;
        if (Length <= 0)
            throw new InvalidDataException("It is empty.");
    }

    /// <summary>Comments such as CHAPTER002=00:00:28.000.</summary>
    private static int[] ReadChapters(ReadOnlySpan<byte> tags)
    {
        var chapters = new List<int>();
        tags = tags["OpusTags".Length..];
        // The text before the count is no comment; it is read only to get past it.
        Take(ref tags);
        var count = BinaryPrimitives.ReadInt32LittleEndian(tags);
        tags = tags[4..];
        for (var i = 0; i < count; i++)
        {
            var parts = Take(ref tags).Split('=');
            // 28 seconds become 28 * 48000 = 1344000 samples. A chapter's name, as in
            // CHAPTER002NAME=Dawn, drops out because it is no time.
            if (parts is [var name, var time] && name.StartsWith("CHAPTER", StringComparison.Ordinal) && TimeSpan.TryParse(time, CultureInfo.InvariantCulture, out var start))
                chapters.Add((int)(start.TotalSeconds * Rate));
        }

        // Never empty, as the player takes a remainder by the count.
        return chapters.Count == 0 ? [0] : [.. chapters];

        // Reads four bytes of length and then the text, and moves the caller's span past both.
        static string Take(ref ReadOnlySpan<byte> tags)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(tags);
            var text = Encoding.UTF8.GetString(tags.Slice(4, length));
            tags = tags[(4 + length)..];
            return text;
        }
    }
}
