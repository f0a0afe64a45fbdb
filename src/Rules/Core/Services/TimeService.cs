namespace Mistvale.Core;

/// <summary>Asks a server for the time and checks its signature. Without one the clock runs by itself.</summary>
public sealed class TimeService(ServiceClient client, Configuration configuration, Profile profile)
{
    public bool IsSet => configuration.Addresses.Time.Count > 0;

    /// <summary>Seconds since 1970; an answer older than one that was believed before is a copy and counts for nothing.</summary>
    public async Task<ServiceReply<long>> AskAsync()
    {
        var reply = await client.GetAsync(configuration.Addresses.Time).ConfigureAwait(false);
        if (!reply.IsGood)
            return reply.As<long>();

        if (SignedTime.Read(reply.Value, configuration) is not { } seconds || seconds < profile.LastServerTime)
            return new(0, ServiceFault.Untrusted);

        profile.LastServerTime = seconds;
        return new(seconds);
    }
}
