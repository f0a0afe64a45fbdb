using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mistvale.Tests.Core;

/// <summary>Stands for every server that the game could speak to: hears a question on this machine, answers and hangs up.</summary>
internal sealed class SmallServer : IAsyncDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource closing = new();
    private readonly Task talk;

    /// <param name="answer">What to say to a question; to none the caller waits in vain.</param>
    public SmallServer(Func<string, string?> answer)
    {
        listener.Start();
        talk = Talk(answer);
    }

    public SmallServer(string line)
        : this(_ => line)
    {
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/time";

    /// <summary>All questions, one after the other.</summary>
    public string Heard { get; private set; } = "";

    public async ValueTask DisposeAsync()
    {
        await closing.CancelAsync();
        listener.Stop();
        await talk;
    }

    public static string Http(string body) =>
        $"HTTP/1.1 200 OK\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n{body}";

    private async Task<string> Listen(TcpClient caller)
    {
        var heard = new StringBuilder();
        var part = new byte[1 << 16];
        while (!IsWhole(heard.ToString()) && await caller.GetStream().ReadAsync(part, closing.Token) is > 0 and var length)
            heard.Append(Encoding.ASCII.GetString(part, 0, length));

        return heard.ToString();
    }

    private static bool IsWhole(string question)
    {
        const string lengthMark = "Content-Length: ";
        var end = question.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        var length = question.IndexOf(lengthMark, StringComparison.Ordinal);
        return end >= 0 && (length < 0 || question.Length >= end + 4 + int.Parse(question[(length + lengthMark.Length)..].Split('\r')[0]));
    }

    private async Task Talk(Func<string, string?> answer)
    {
        var callers = new List<Task>();
        try
        {
            while (true)
                callers.Add(Serve(await listener.AcceptTcpClientAsync(closing.Token), answer));
        }
        catch (Exception fault) when (IsTheEnd(fault))
        {
            await Task.WhenAll(callers);
        }
    }

    private async Task Serve(TcpClient caller, Func<string, string?> answer)
    {
        using var line = caller;
        try
        {
            var question = await Listen(caller);
            lock (closing)
                Heard += question;

            if (answer(question) is { } words)
                await caller.GetStream().WriteAsync(Encoding.UTF8.GetBytes(words), closing.Token);
            else
                await Task.Delay(Timeout.Infinite, closing.Token);
        }
        catch (Exception fault) when (IsTheEnd(fault))
        {
            // Whoever asked has hung up.
        }
    }

    /// <summary>The test is over: the listener was stopped while it waited, or between two callers.</summary>
    private static bool IsTheEnd(Exception fault) => fault is SocketException or InvalidOperationException or OperationCanceledException or IOException;
}
