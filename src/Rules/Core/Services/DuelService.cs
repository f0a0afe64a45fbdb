using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Mistvale.Core;

/// <summary>
/// Finds another player's hero to fight. Without a server these are the heroes who fought on this machine, and
/// whatever texts friends have sent: each is a file in the duel folder.
/// </summary>
public sealed class DuelService(ServiceClient client, Configuration configuration, string folder, RandomSource random)
{
    private const int LargestFile = 1 << 20;

    /// <summary>Heroes go to a server, and so to others.</summary>
    public bool IsShared => configuration.Addresses.DuelUpload.Count > 0;

    /// <summary>A hero to fight; none when nobody has left one yet.</summary>
    /// <param name="others">Who may be met beside those who were left on this machine.</param>
    public async Task<ServiceReply<DuelRecord>> FindAsync(IReadOnlyList<DuelRecord> others)
    {
        if (configuration.Addresses.DuelDownload.Count == 0)
            return OnDisk(() => FindHere(others));

        var reply = await client.GetAsync(configuration.Addresses.DuelDownload).ConfigureAwait(false);
        if (!reply.IsGood)
            return reply.As<DuelRecord>();

        return reply.Value.ValueKind == JsonValueKind.Object && reply.Value.TryGetProperty("record", out var record)
            ? new(new DuelRecord(record.ToString(), reply.Value.TryGetProperty("score", out var score) ? Number(score.ToString()) : 0))
            : new(null, ServiceFault.Untrusted);
    }

    /// <summary>Leaves the own hero for others, with the score of the fight.</summary>
    /// <param name="hero">Tells him from others who were left on this machine. Whoever comes again takes his old place.</param>
    public async Task<ServiceReply<bool>> LeaveAsync(DuelRecord own, string hero)
    {
        if (!IsShared)
            return OnDisk(() => LeaveHere(own, hero));

        var fields = new Dictionary<string, string>
        {
            ["record"] = own.Text,
            ["score"] = own.Score.ToString(),
        };
        var reply = await client.PostAsync(configuration.Addresses.DuelUpload, fields).ConfigureAwait(false);
        return reply.IsGood ? new(true) : reply.As<bool>();
    }

    /// <summary>The form in which players hand a hero on.</summary>
    public string Seal(string profile) => PortableText.Encode(profile, configuration.PortableKey);

    /// <summary>What is in such a text; none when it is broken, too long, or something else.</summary>
    public string? Open(string text) => PortableText.Decode(text, configuration.PortableKey);

    private static ServiceReply<T> OnDisk<T>(Func<T?> step)
    {
        try
        {
            return new(step());
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return new(default, ServiceFault.Disk, DiskWords.Of(fault));
        }
    }

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>A file's name begins with its score: "12000 Vey Rowan.txt". Other names count as none.</summary>
    private DuelRecord? FindHere(IReadOnlyList<DuelRecord> others)
    {
        List<FileInfo> files = Directory.Exists(folder)
            ? [.. new DirectoryInfo(folder).GetFiles("*.txt").Where(file => file.Length <= LargestFile).OrderBy(file => file.Name, StringComparer.Ordinal)]
            : [];
        if (files.Count + others.Count == 0)
            return null;

        var chosen = random.Next(files.Count + others.Count);
        return chosen < files.Count
            ? new DuelRecord(File.ReadAllText(files[chosen].FullName, Encoding.UTF8), Number(files[chosen].Name.Split(' ')[0]))
            : others[chosen - files.Count];
    }

    private bool LeaveHere(DuelRecord own, string hero)
    {
        Directory.CreateDirectory(folder);
        var before = Directory.GetFiles(folder, $"* hero {hero}.txt");
        var file = Path.Combine(folder, $"{own.Score} hero {hero}.txt");
        File.WriteAllText(file, own.Text, Encoding.UTF8);
        foreach (var old in before.Where(old => old != file))
            File.Delete(old);

        return true;
    }
}
