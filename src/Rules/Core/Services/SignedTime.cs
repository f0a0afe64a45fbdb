using System.Globalization;
using System.Text.Json;

namespace Mistvale.Core;

/// <summary>The signed moment that proves a server's answer: "time" in milliseconds and its "signature".</summary>
internal static class SignedTime
{
    /// <summary>Seconds since 1970; none when the signature does not fit.</summary>
    public static long? Read(JsonElement data, Configuration configuration)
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
