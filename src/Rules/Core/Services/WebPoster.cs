namespace Mistvale.Core;

/// <summary>Tells a server in passing what has happened here. Nobody waits for its answer, and nobody reads it.</summary>
public sealed class WebPoster(ServiceClient client, Configuration configuration)
{
    private const string Kind = "lamp";
    private const string Prefix = "mistvale-";

    /// <summary>Somebody has handed on the lamp. The name at the end of the address is the digest of the hall's.</summary>
    /// <param name="life">Which life of the line has ended.</param>
    public void TellHandedOn(int life, string hall)
    {
        var headers = new Dictionary<string, string>
        {
            ["X-News"] = Kind,
            ["X-Life"] = life.ToString(),
            ["X-Hall"] = hall,
            ["X-End"] = Kind,
        };
        var body = new Dictionary<string, string> { ["game"] = "Mistvale", ["news"] = Kind, ["form"] = "1" };
        _ = client.TellAsync([.. configuration.Addresses.News.Select(address => address + Digest.Md5Upper(Prefix + hall))], headers, body);
    }
}
