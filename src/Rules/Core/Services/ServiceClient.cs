using System.Net;
using System.Net.Http.Headers;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Mistvale.Core;

/// <summary>
/// Asks a server of the game and opens the envelope of its answer: a status, a message and the data. It speaks
/// only to the addresses of the configuration, enciphered unless they are on this machine, and for a limited time.
/// Whatever goes wrong on the way is a <see cref="ServiceFault"/>, never an exception.
/// </summary>
public sealed partial class ServiceClient : IDisposable
{
    private const string Success = "200";
    private const string SignInExpired = "401";
    private const int LongestMessage = 200;
    private const int LargestAnswer = 8 << 20;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private readonly Lazy<HttpClient> web;
    private int timesGivenUp;

    /// <param name="patience">How long one address may take to answer.</param>
    public ServiceClient(TimeSpan? patience = null) => web = new(() => new(new HttpClientHandler { AllowAutoRedirect = false })
    {
        Timeout = patience ?? Patience,
        MaxResponseContentBufferSize = LargestAnswer,
    });

    /// <summary>Sent with every question once the player has signed in.</summary>
    public string? AccessToken { get; set; }

    /// <summary>The player wants to go on without a server: nobody is asked any more.</summary>
    public bool IsResting { get; set; }

    public void Dispose()
    {
        if (web.IsValueCreated)
            web.Value.Dispose();
    }

    /// <summary>Whoever still waits for an answer gets none. What comes in late is not obeyed.</summary>
    public void GiveUp()
    {
        Interlocked.Increment(ref timesGivenUp);
        if (web.IsValueCreated)
            web.Value.CancelPendingRequests();
    }

    /// <summary>Asks at each address in turn until one answers. <paramref name="query"/> is escaped already.</summary>
    public Task<ServiceReply<JsonElement>> GetAsync(IReadOnlyList<string> addresses, string query = "") =>
        AskAsync(addresses, address => Signed(new(HttpMethod.Get, address + query)));

    public Task<ServiceReply<JsonElement>> PostAsync(IReadOnlyList<string> addresses, IReadOnlyDictionary<string, string> fields) =>
        AskAsync(addresses, address => Signed(new(HttpMethod.Post, address) { Content = Body(fields) }));

    /// <summary>Says something without a name to it.</summary>
    public Task TellAsync(IReadOnlyList<string> addresses, IReadOnlyDictionary<string, string> headers, IReadOnlyDictionary<string, string> fields) =>
        AskAsync(addresses, address =>
        {
            var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = Body(fields) };
            foreach (var (name, value) in headers)
                request.Headers.Add(name, value);

            return request;
        });

    private static ByteArrayContent Body(IReadOnlyDictionary<string, string> fields) =>
        new(JsonSerializer.SerializeToUtf8Bytes(fields, ServiceJson.Default.IReadOnlyDictionaryStringString))
        {
            Headers = { ContentType = new MediaTypeHeaderValue("application/json") },
        };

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
            return status switch
            {
                Success => new(root.TryGetProperty("data", out var data) ? data.Clone() : default),
                SignInExpired => new(default, ServiceFault.SignInExpired),
                _ => new(default, ServiceFault.Refused, root.TryGetProperty("message", out var words) ? Plain(words.ToString()) : ""),
            };
        }
        catch (Exception fault) when (fault is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return new(default, ServiceFault.Untrusted);
        }
    }

    /// <summary>A server's words without marks for links or colours, and no longer than a notice.</summary>
    private static string Plain(string words) =>
        new string([.. Marks().Replace(words, "").Where(letter => !char.IsControl(letter))]).Clip(LongestMessage);

    [GeneratedRegex(@"\[[^\]]*\]?")]
    private static partial Regex Marks();

    private HttpRequestMessage Signed(HttpRequestMessage request)
    {
        if (AccessToken is not null)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", AccessToken);

        return request;
    }

    private async Task<ServiceReply<JsonElement>> AskAsync(IReadOnlyList<string> addresses, Func<string, HttpRequestMessage> question)
    {
        var askedAt = timesGivenUp;
        foreach (var address in addresses.Where(IsSafe))
        {
            if (IsResting || askedAt != timesGivenUp)
                break;

            try
            {
                using var request = question(address);
                using var response = await web.Value.SendAsync(request).ConfigureAwait(false);
                if (response.StatusCode != HttpStatusCode.OK)
                    continue;

                var answer = Open(await response.Content.ReadAsByteArrayAsync().ConfigureAwait(false));
                if (askedAt == timesGivenUp)
                    return answer;
            }
            catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException or IOException or FormatException or InvalidOperationException)
            {
                // The next address may know better.
            }
        }

        return new(default, ServiceFault.Unreachable);
    }
}
