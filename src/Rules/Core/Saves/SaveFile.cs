using System.IO.Compression;
using System.Security.Cryptography;

namespace Mistvale.Core;

/// <summary>
/// One saved game as it lies on the disk: "MIST", a format version, a nonce, a tag, and the packed and
/// enciphered content. A single changed byte makes the whole file unreadable.
/// </summary>
internal static class SaveFile
{
    private const byte Version = 1;
    private const int NonceAt = 5;
    private const int NonceSize = 12;
    private const int TagAt = NonceAt + NonceSize;
    private const int TagSize = 16;
    private const int ContentAt = TagAt + TagSize;

    private static ReadOnlySpan<byte> Mark => "MIST"u8;

    public static byte[] Seal(byte[] content, byte[] key)
    {
        var packed = Pack(content);
        var file = new byte[ContentAt + packed.Length];
        Mark.CopyTo(file);
        file[Mark.Length] = Version;
        RandomNumberGenerator.Fill(file.AsSpan(NonceAt, NonceSize));

        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(
            file.AsSpan(NonceAt, NonceSize), packed, file.AsSpan(ContentAt), file.AsSpan(TagAt, TagSize), file.AsSpan(0, NonceAt));
        return file;
    }

    /// <summary>What is in the file, unless it is cut short, changed, or from somewhere else.</summary>
    public static SavedFile Open(byte[] file, byte[] key)
    {
        if (file.Length < ContentAt || !file.AsSpan().StartsWith(Mark) || file[Mark.Length] < Version)
            return new(SaveCondition.Damaged);
        if (file[Mark.Length] > Version)
            return new(SaveCondition.FromNewerGame);

        try
        {
            var packed = new byte[file.Length - ContentAt];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(
                file.AsSpan(NonceAt, NonceSize), file.AsSpan(ContentAt), file.AsSpan(TagAt, TagSize), packed, file.AsSpan(0, NonceAt));
            return new(SaveCondition.Whole, Unpack(packed));
        }
        catch (Exception fault) when (fault is CryptographicException or InvalidDataException)
        {
            return new(SaveCondition.Damaged);
        }
    }

    private static byte[] Pack(byte[] content)
    {
        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Optimal))
            packer.Write(content);

        return packed.ToArray();
    }

    private static byte[] Unpack(byte[] packed)
    {
        using var content = new MemoryStream();
        using (var unpacker = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress))
            unpacker.CopyTo(content);

        return content.ToArray();
    }
}
