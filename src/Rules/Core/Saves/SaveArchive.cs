using ICSharpCode.SharpZipLib;
using ICSharpCode.SharpZipLib.Zip;

namespace Mistvale.Core;

/// <summary>The form in which a saved game travels: a ZIP archive under a password, with the one file in it.</summary>
public static class SaveArchive
{
    private const string EntryName = "world.save";
    private const int LargestSave = 16 << 20;

    public static byte[] Pack(byte[] save, string password)
    {
        using var archive = new MemoryStream();
        using (var zip = new ZipOutputStream(archive) { Password = password, IsStreamOwner = false })
        {
            zip.PutNextEntry(new ZipEntry(EntryName) { Size = save.Length });
            zip.Write(save);
            zip.CloseEntry();
        }

        return archive.ToArray();
    }

    /// <summary>The file inside; none for an archive that is cut, has another password, or holds anything else.</summary>
    public static byte[]? Unpack(byte[] archive, string password)
    {
        try
        {
            using var zip = new ZipInputStream(new MemoryStream(archive)) { Password = password };
            if (zip.GetNextEntry() is not { IsFile: true, Name: EntryName } entry || entry.Size > LargestSave)
                return null;

            using var save = new MemoryStream();
            var part = new byte[1 << 16];
            for (int length; (length = zip.Read(part)) > 0;)
            {
                save.Write(part, 0, length);
                if (save.Length > LargestSave)
                    return null;
            }

            return zip.GetNextEntry() is null ? save.ToArray() : null;
        }
        catch (Exception fault) when (fault is SharpZipBaseException or IOException or ArgumentException)
        {
            return null;
        }
    }
}
