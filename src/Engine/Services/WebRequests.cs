/*
 * Sends GET and POST requests from pool threads and turns what comes back, failures included, into
 * a WebAnswer. Both public calls go through Send, which awaits AskAsync and then hands the
 * callback to the stage with Post. AskAsync checks the address, follows redirects itself and maps
 * the expected network exceptions to a readable fault. One HttpClient, made on first use, is
 * shared by the requests until Dispose.
 */
using System.Net;

namespace Mistvale.Engine;

/// <summary>
/// Asks servers beside the main thread and answers on it. Only HTTPS, except with this very machine; no answer larger or later than is good.
/// </summary>
public sealed class WebRequests(Stage stage) : IDisposable
{
    private const int MostBytes = 8 << 20;
    private const int MostRedirects = 3;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    /// <summary>
    /// Automatic redirects are off so that AskAsync can check the next address before anything is
    /// sent to it.
    /// </summary>
    private readonly Lazy<HttpClient> client = new(() => new(new SocketsHttpHandler { AllowAutoRedirect = false, ConnectTimeout = Patience })
    {
        // Counts anew for every hop, body included, so a chain of redirects may last longer than
        // 15 seconds.
        Timeout = Patience,
        MaxResponseContentBufferSize = MostBytes,
    });

    public void Get(string address, Action<WebAnswer> answered, IReadOnlyDictionary<string, string>? headers = null) =>
        Send(HttpMethod.Get, address, null, headers, answered);

    /// <param name="body">What is sent: its place for anything secret, for addresses end up in logs.</param>
    public void Post(string address, HttpContent body, Action<WebAnswer> answered, IReadOnlyDictionary<string, string>? headers = null) =>
        Send(HttpMethod.Post, address, body, headers, answered);

    public void Dispose()
    {
        if (client.IsValueCreated)
            client.Value.Dispose();
    }

    private void Send(HttpMethod method, string address, HttpContent? body, IReadOnlyDictionary<string, string>? headers, Action<WebAnswer> answered) =>
        Task.Run(async () =>
        {
            var answer = await AskAsync(method, address, body, headers);
            stage.Post(() => answered(answer));
        });

    private async Task<WebAnswer> AskAsync(HttpMethod method, string address, HttpContent? body, IReadOnlyDictionary<string, string>? headers)
    {
        // Status 0 marks an answer made here, without a final response from a server.
        try
        {
            if (!Uri.TryCreate(address, UriKind.Absolute, out var target) || !IsSafe(target))
                return new(0, [], "The address is not a safe one.");
            // Hop 0 is the first request, so up to three redirects are followed with four
            // requests; a fourth redirect ends the loop.
            for (var hop = 0; hop <= MostRedirects; hop++)
            {
                // Disposing the request disposes the body too, so a caller can't send the same
                // content twice.
                using var request = new HttpRequestMessage(method, target) { Content = body };
                foreach (var (name, value) in headers ?? new Dictionary<string, string>())
                    request.Headers.TryAddWithoutValidation(name, value);
                using var response = await client.Value.SendAsync(request);
                if (!IsRedirect(response.StatusCode) || response.Headers.Location is not { } location)
                    return new((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(), response.IsSuccessStatusCode ? null : $"The server answered {(int)response.StatusCode}.");
                var next = new Uri(target, location);
                // The headers go out again with the next hop, so it must stay on the same host. A
                // POST is never repeated.
                if (next.Host != target.Host || !IsSafe(next) || method != HttpMethod.Get)
                    return new((int)response.StatusCode, [], "The server sent us elsewhere.");
                target = next;
            }

            return new(0, [], "The server sent us in circles.");
        }
        catch (TaskCanceledException)
        {
            return new(0, [], "The server took too long.");
        }
        catch (Exception fault) when (fault is HttpRequestException or IOException or InvalidOperationException)
        {
            // An answer above MostBytes ends here as well, since HttpClient reports it as an
            // HttpRequestException.
            return new(0, [], "The server cannot be reached.");
        }
    }

    private static bool IsSafe(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    private static bool IsRedirect(HttpStatusCode status) => (int)status is 301 or 302 or 303 or 307 or 308;
}
