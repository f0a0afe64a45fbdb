using System.Globalization;
using System.Text.Json;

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

        if (Read(reply.Value) is not { } seconds || seconds < profile.LastServerTime)
            return new(0, ServiceFault.Untrusted);

        profile.LastServerTime = seconds;
        return new(seconds);
    }

    private long? Read(JsonElement data)
    {
        if (data.ValueKind != JsonValueKind.Object
            || !data.TryGetProperty("time", out var time)
            || !data.TryGetProperty("signature", out var signature)
            || Digest.Md5Upper(time + configuration.SigningText) != signature.ToString()
            || !long.TryParse(time.ToString(), NumberStyles.None, CultureInfo.InvariantCulture, out var milliseconds))
        {
            return null;
        }

        return milliseconds / 1000;
    }
}
