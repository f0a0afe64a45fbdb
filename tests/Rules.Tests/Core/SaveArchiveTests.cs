/*
 * Packs a save under a password and checks that Unpack returns the same bytes, and null for a
 * wrong password, a cut archive or no bytes at all. Zip builds archives whose password and content
 * are right but whose entry names or number are not.
 */
using ICSharpCode.SharpZipLib.Zip;
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class SaveArchiveTests
{
    private static readonly byte[] Save = [.. Enumerable.Range(0, 5000).Select(i => (byte)(i * 31))];

    [Fact]
    public void ASaveComesOutAsItWentIn()
    {
        Assert.Equal(Save, SaveArchive.Unpack(SaveArchive.Pack(Save, "soup"), "soup"));
    }

    [Fact]
    public void NothingElseComesOut()
    {
        var whole = SaveArchive.Pack(Save, "soup");

        Assert.Null(SaveArchive.Unpack(whole, "ashes"));
        Assert.Null(SaveArchive.Unpack(whole[..^(whole.Length / 2)], "soup"));
        Assert.Null(SaveArchive.Unpack([], "soup"));
        Assert.Null(SaveArchive.Unpack(Zip("../world.save"), "soup"));
        Assert.Null(SaveArchive.Unpack(Zip("/etc/world.save"), "soup"));
        Assert.Null(SaveArchive.Unpack(Zip("world.save", "profile.json"), "soup"));
    }

    private static byte[] Zip(params string[] names)
    {
        using var archive = new MemoryStream();
        // The zip must be closed before the bytes are taken, since its central directory is
        // written last. ToArray still works on the stream that was closed with it.
        using (var zip = new ZipOutputStream(archive) { Password = "soup" })
        {
            foreach (var name in names)
            {
                zip.PutNextEntry(new ZipEntry(name));
                zip.Write(Save);
            }
        }

        return archive.ToArray();
    }
}
