/*
 * Turns a bitmap into the bytes of a PNG with one palette index per pixel. Encode lets InkSet
 * choose the colours, Dither maps each pixel to one of them, and the chunks are then written in
 * the order that the format demands: palette, opacities, pixel data. The pixels must come as four
 * bytes each, red, green, blue and opacity, with the colours multiplied by the opacity and no
 * padding between rows.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using SkiaSharp;

namespace Mistvale.Artist;

/// <summary>Writes a picture with a palette of up to 256 colours, each with its own opacity.</summary>
internal static class IndexedPng
{
    private static readonly uint[] CrcTable = MakeCrcTable();

    public static byte[] Encode(SKBitmap picture)
    {
        var pixels = picture.GetPixelSpan();
        var inks = InkSet.Choose(pixels);
        var rows = Dither(pixels, picture.Width, picture.Height, inks);

        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]);
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), picture.Height);
        // Eight bits per index and colour type 3, a palette; the three bytes left at zero mean
        // standard compression, standard filtering and no interlacing.
        header[8] = 8;
        header[9] = 3;
        WriteChunk(file, "IHDR", header);
        WriteChunk(file, "PLTE", inks.PaletteBytes());
        WriteChunk(file, "tRNS", inks.OpacityBytes());
        WriteChunk(file, "IDAT", Deflate(rows));
        WriteChunk(file, "IEND", []);
        return file.ToArray();
    }

    /// <summary>The nearest ink for each pixel; what is missing goes on to its neighbours, so no bands appear.</summary>
    private static byte[] Dither(ReadOnlySpan<byte> pixels, int width, int height, InkSet inks)
    {
        const float Passed = .7f;
        // Each row starts with a filter byte, left at 0 for "no filter", hence width + 1 here and
        // the + 1 when an index is stored.
        var rows = new byte[(width + 1) * height];
        // One spare pixel at either end takes what the first and last pixels pass sideways, so the
        // edges need no checks.
        var owed = new float[(width + 2) * 4];
        var next = new float[(width + 2) * 4];
        Span<float> wanted = stackalloc float[4];
        for (var y = 0; y < height; y++)
        {
            Array.Clear(next);
            for (var x = 0; x < width; x++)
            {
                var pixel = pixels.Slice((y * width + x) * 4, 4);
                // An empty pixel keeps index 0, the empty ink, and drops what it was owed, so no
                // specks appear in clear areas.
                if (pixel[3] == 0)
                    continue;

                var place = (x + 1) * 4;
                for (var channel = 0; channel < 4; channel++)
                    wanted[channel] = Math.Clamp(pixel[channel] + owed[place + channel], 0, 255);
                var ink = inks.Nearest(wanted);
                rows[y * (width + 1) + 1 + x] = (byte)ink;
                for (var channel = 0; channel < 4; channel++)
                {
                    // Only .7 of the error travels on, shared out in sixteenths: if 10 is missing,
                    // 7 is passed and the pixel to the right gets 7 * 7 / 16, about 3.06.
                    var missing = (wanted[channel] - inks.Value(ink, channel)) * Passed;
                    owed[place + 4 + channel] += missing * 7 / 16;
                    next[place - 4 + channel] += missing * 3 / 16;
                    next[place + channel] += missing * 5 / 16;
                    next[place + 4 + channel] += missing / 16;
                }
            }

            (owed, next) = (next, owed);
        }

        return rows;
    }

    private static byte[] Deflate(byte[] rows)
    {
        using var packed = new MemoryStream();
        // The inner block must close before ToArray, because the zlib stream writes its last data
        // and checksum when it is disposed.
        using (var deflate = new ZLibStream(packed, CompressionLevel.SmallestSize, leaveOpen: true))
            deflate.Write(rows);
        return packed.ToArray();
    }

    private static void WriteChunk(Stream file, string name, byte[] content)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        // The checksum covers the name and the content but not the length, so those two are joined
        // first.
        byte[] chunk = [.. Encoding.ASCII.GetBytes(name), .. content];
        file.Write(chunk);
        var crc = uint.MaxValue;
        foreach (var value in chunk)
            crc = CrcTable[(crc ^ value) & 0xFF] ^ (crc >> 8);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~crc);
        file.Write(number);
    }

    private static uint[] MakeCrcTable()
    {
        // Holds the CRC-32 remainder of each byte, so that WriteChunk takes a byte per step, not a
        // bit. Entry 128 is shifted seven times down to 1, and the eighth step makes it
        // 0xEDB88320.
        var table = new uint[256];
        for (var i = 0u; i < 256; i++)
        {
            var value = i;
            for (var bit = 0; bit < 8; bit++)
                value = (value & 1) == 1 ? 0xEDB88320 ^ (value >> 1) : value >> 1;
            table[i] = value;
        }

        return table;
    }
}
