namespace Mistvale.Core;

/// <summary>
/// Carries what players write to the makers. Each note waits in a file until a server has answered; where none is
/// set it lies there for whoever asks.
/// </summary>
public sealed class ReportService(ServiceClient client, Configuration configuration, string path)
{
    public bool IsSet => configuration.Addresses.Report.Count > 0;

    /// <summary>Where the notes wait.</summary>
    public string Path => path;

    /// <exception cref="IOException">The disk does not take it.</exception>
    /// <exception cref="UnauthorizedAccessException">Nothing may be written there.</exception>
    public void Keep(string note) =>
        File.AppendAllText(path, $"{DateTime.Now.ToString("yyyy-MM-dd HH:mm")}  {note}{Environment.NewLine}");

    /// <summary>Sends all that waits. What a server took or refused waits no longer; after anything else it stays for the next time.</summary>
    public async Task<ServiceReply<bool>> SendAsync()
    {
        if (!IsSet || Waiting() is not { Length: > 0 } notes)
            return new(true);

        var reply = await client.PostAsync(configuration.Addresses.Report, new Dictionary<string, string> { ["report"] = notes }).ConfigureAwait(false);
        if (reply.Fault is ServiceFault.None or ServiceFault.Refused)
            Forget(notes);

        return reply.IsGood ? new(true) : reply.As<bool>();
    }

    private string Waiting()
    {
        try
        {
            return File.Exists(path) ? File.ReadAllText(path) : "";
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>Somebody may have written more meanwhile.</summary>
    private void Forget(string notes)
    {
        try
        {
            var waiting = Waiting();
            if (waiting == notes)
                File.Delete(path);
            else if (waiting.StartsWith(notes, StringComparison.Ordinal))
                File.WriteAllText(path, waiting[notes.Length..]);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // It goes out a second time, which hurts nobody.
        }
    }
}
