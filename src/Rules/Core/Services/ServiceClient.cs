using System.Net;
using System.Net.Http.Headers;
using System.Text.Json;

namespace Mistvale.Core;

/// <summary>
/// Asks a server of the game and opens the envelope of its answer: a status, a message and the data. It speaks
/// only to the addresses of the configuration, enciphered unless they are on this machine, and for a limited time.
/// </summary>
public sealed class ServiceClient : IDisposable
{
    private const string Success = "200";
    private const string SignInExpired = "401";
    private const int LongestMessage = 200;
    private const int LargestAnswer = 8 << 20;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private readonly HttpClient web = new(new HttpClientHandler { AllowAutoRedirect = false })
    {
        Timeout = Patience,
        MaxResponseContentBufferSize = LargestAnswer,
    };

    /// <summary>Sent with every question once the player has signed in.</summary>
    public string? AccessToken { get; set; }

    public void Dispose() => web.Dispose();

    /// <summary>Asks at each address in turn until one answers. <paramref name="query"/> is escaped already.</summary>
    public Task<ServiceReply<JsonElement>> GetAsync(IReadOnlyList<string> addresses, string query = "") =>
        AskAsync(addresses, address => new HttpRequestMessage(HttpMethod.Get, address + query));

    public Task<ServiceReply<JsonElement>> PostAsync(IReadOnlyList<string> addresses, IReadOnlyDictionary<string, string> fields) =>
        AskAsync(addresses, address => new HttpRequestMessage(HttpMethod.Post, address)
        {
            Content = new ByteArrayContent(JsonSerializer.SerializeToUtf8Bytes(fields, ServiceJson.Default.IReadOnlyDictionaryStringString))
            {
                Headers = { ContentType = new MediaTypeHeaderValue("application/json") },
            },
        });

    private static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    private static ServiceReply<JsonElement> Open(byte[] answer)
    {
        try
        {
            using var envelope = JsonDocument.Parse(answer);
            var root = envelope.RootElement;
            var status = root.GetProperty("status").ToString();
            var message = root.TryGetProperty("message", out var words) ? words.ToString().Clip(LongestMessage) : "";
            return status switch
            {
                Success => new(root.GetProperty("data").Clone()),
                SignInExpired => new(default, ServiceFault.SignInExpired, message),
                _ => new(default, ServiceFault.Refused, message),
            };
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return new(default, ServiceFault.Untrusted);
        }
    }

    private async Task<ServiceReply<JsonElement>> AskAsync(IReadOnlyList<string> addresses, Func<string, HttpRequestMessage> question)
    {
        foreach (var address in addresses.Where(IsSafe))
        {
            try
            {
                using var request = question(address);
                if (AccessToken is not null)
                    request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", AccessToken);

                using var response = await web.SendAsync(request).ConfigureAwait(false);
                if (response.StatusCode == HttpStatusCode.OK)
                    return Open(await response.Content.ReadAsByteArrayAsync().ConfigureAwait(false));
            }
            catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException)
            {
                // The next address may know better.
            }
        }

        return new(default, ServiceFault.Unreachable);
    }
}
