using System.Text.Json;

namespace Mistvale.Core;

/// <summary>Keeps a copy of the saved game on a server, and fetches it back.</summary>
public sealed class SaveArchiveService(ServiceClient client, Configuration configuration, SaveStore saves)
{
    public bool IsSet => configuration.Addresses.SaveDownload.Count > 0;

    /// <summary>
    /// Replaces the saved game by the server's copy; whoever calls has asked. The present game becomes the backup.
    /// A copy that is not whole changes nothing.
    /// </summary>
    /// <param name="number">1 for the first copy that the player asks for, 2 for the next: a server may keep several.</param>
    public async Task<ServiceReply<bool>> RestoreAsync(int number)
    {
        var reply = await client.GetAsync(configuration.Addresses.SaveDownload, number.ToString()).ConfigureAwait(false);
        if (!reply.IsGood)
            return reply.As<bool>();

        try
        {
            return reply.Value.ValueKind == JsonValueKind.String
                && reply.Value.TryGetBytesFromBase64(out var archive)
                && SaveArchive.Unpack(archive, configuration.ArchivePassword) is { } file
                && saves.Replace(file)
                    ? new(true)
                    : new(false, ServiceFault.Untrusted);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return new(false, ServiceFault.Disk, DiskWords.Of(fault));
        }
    }

    /// <summary>Sends the newest saved game. It stays on this machine whatever the server says.</summary>
    public async Task<ServiceReply<bool>> SendAsync()
    {
        if (saves.Export() is not { } file)
            return new(false, ServiceFault.Refused);

        var archive = SaveArchive.Pack(file, configuration.ArchivePassword);
        var fields = new Dictionary<string, string> { ["archive"] = Convert.ToBase64String(archive) };
        var reply = await client.PostAsync(configuration.Addresses.SaveUpload, fields).ConfigureAwait(false);
        return reply.IsGood ? new(true) : reply.As<bool>();
    }
}
