/*
 * Encodes a stereo piece as Opus packets and wraps them in Ogg pages, gathered in memory and
 * returned as bytes. Write leads: it puts out the head page, the tags page and then the sound,
 * with Encode making each packet and AddPage framing, numbering and checksumming each page. The
 * encoder and the page counter both carry state, so packets and pages must be made in playing
 * order.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using Concentus;
using Concentus.Enums;

namespace Mistvale.Artist;

/// <summary>Stores a piece as any music player reads it: Opus in Ogg, with the sections as chapters.</summary>
internal sealed class OpusFile
{
    private const int BitsASecond = 96_000;
    private const int SamplesAPacket = Instrument.Rate / 50;
    /// <summary>
    /// Fifty packets of 20 ms make a page of one second. A page counts its lengths in one byte,
    /// which bounds how many packets may go in.
    /// </summary>
    private const int PacketsAPage = 50;
    private const int HeaderSize = 27;
    private const int LongestPacket = 1275;

    /// <summary>A listener who begins anywhere hears the right thing after so many samples. The piece begins with its own end, so that its seam is one too.</summary>
    private const int RunUp = Instrument.Rate * 80 / 1000;

    private static readonly uint[] CheckTable = MakeCheckTable();

    private readonly MemoryStream file = new();
    private int pages;

    /// <param name="chapters">Where each section begins, in seconds.</param>
    public static byte[] Write(Stereo piece, IReadOnlyList<(double Start, string Name)> chapters)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        var encoder = OpusCodecFactory.CreateEncoder(Instrument.Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = BitsASecond;
        encoder.Complexity = 10;
        // Players drop this many samples at the start: the encoder's own delay and 3840 samples of
        // run-up, so that the first one heard is sample 0 of the piece.
        var skipped = encoder.Lookahead + RunUp;
        var opus = new OpusFile();
        opus.AddPage([Head(skipped)], 0, first: true);
        opus.AddPage([Tags(chapters)], 0);
        var length = piece.Length + skipped;
        var packets = new List<byte[]>();
        for (var start = 0; start < length; start += SamplesAPacket)
        {
            packets.Add(Encode(encoder, piece, start - RunUp));
            var isLast = start + SamplesAPacket >= length;
            if (packets.Count < PacketsAPage && !isLast)
                continue;

            // The position counts the skipped samples too. On the last page it stops at the true
            // length, which tells a player to drop what fills up the last packet.
            opus.AddPage(packets, Math.Min(start + SamplesAPacket, length), last: isLast);
            packets.Clear();
        }

        return opus.file.ToArray();
    }

    private static byte[] Encode(IOpusEncoder encoder, Stereo piece, int start)
    {
        Span<float> samples = stackalloc float[SamplesAPacket * 2];
        for (var i = 0; i < SamplesAPacket; i++)
        {
            // Wraps at both ends: the first packet starts at -3840, in the last 80 ms of the
            // piece, and the last one reads on into its beginning. The piece needs at least 3840
            // samples, or the index turns negative.
            var at = (start + i + piece.Length) % piece.Length;
            (samples[2 * i], samples[(2 * i) + 1]) = (piece.Left[at], piece.Right[at]);
        }

        var packet = new byte[LongestPacket];
        return packet[..encoder.Encode(samples, SamplesAPacket, packet, packet.Length)];
    }

    private static byte[] Head(int skipped)
    {
        using var head = new MemoryStream();
        using var writer = new BinaryWriter(head);
        writer.Write("OpusHead"u8);
        writer.Write((byte)1);
        writer.Write((byte)2);
        writer.Write((ushort)skipped);
        writer.Write(Instrument.Rate);
        writer.Write((short)0);
        writer.Write((byte)0);
        return head.ToArray();
    }

    private static byte[] Tags(IReadOnlyList<(double Start, string Name)> chapters)
    {
        string[] comments =
        [
            .. chapters.SelectMany((chapter, i) => new[]
            {
                string.Create(CultureInfo.InvariantCulture, $@"CHAPTER{i + 1:000}={TimeSpan.FromSeconds(chapter.Start):hh\:mm\:ss\.fff}"),
                $"CHAPTER{i + 1:000}NAME={chapter.Name}",
            }),
        ];
        using var tags = new MemoryStream();
        using var writer = new BinaryWriter(tags);
        writer.Write("OpusTags"u8);
        Say("Mistvale");
        writer.Write(comments.Length);
        foreach (var comment in comments)
            Say(comment);

        return tags.ToArray();

        void Say(string text)
        {
            writer.Write(Encoding.UTF8.GetByteCount(text));
            writer.Write(Encoding.UTF8.GetBytes(text));
        }
    }

    /// <param name="samples">Of the whole file, up to the end of this page.</param>
    private void AddPage(IReadOnlyList<byte[]> packets, long samples, bool first = false, bool last = false)
    {
        // Each packet is told as a row of lengths up to 255; one below that ends it.
        byte[] lengths = [.. packets.SelectMany(packet => Enumerable.Repeat((byte)255, packet.Length / 255).Append((byte)(packet.Length % 255)))];
        // A packet of 600 bytes is told as 255, 255, 90 and one of 510 as 255, 255, 0; without
        // that 0 it would run on into the next packet.
        var page = new byte[HeaderSize + lengths.Length + packets.Sum(packet => packet.Length)];
        "OggS"u8.CopyTo(page);
        page[5] = (byte)((first ? 2 : 0) | (last ? 4 : 0));
        BinaryPrimitives.WriteInt64LittleEndian(page.AsSpan(6), samples);
        BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(14), 1);
        BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(18), pages++);
        page[26] = (byte)lengths.Length;
        lengths.CopyTo(page, HeaderSize);
        var at = HeaderSize + lengths.Length;
        foreach (var packet in packets)
        {
            packet.CopyTo(page, at);
            at += packet.Length;
        }

        // Comes after all other fields, since it covers the whole page, and is reckoned while its
        // own four bytes are still zero, as Ogg asks.
        BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(22), page.Aggregate(0u, (sum, value) => (sum << 8) ^ CheckTable[(byte)(sum >> 24) ^ value]));
        file.Write(page);
    }

    private static uint[] MakeCheckTable()
    {
        var table = new uint[256];
        for (var i = 0u; i < table.Length; i++)
        {
            // The high bit goes first: entry 1 moves left seven times until its bit is on top, and
            // the eighth shift drops it and leaves 0x04C11DB7.
            var value = i << 24;
            for (var bit = 0; bit < 8; bit++)
                value = (value << 1) ^ (value >> 31 != 0 ? 0x04C11DB7u : 0);

            table[i] = value;
        }

        return table;
    }
}
