using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mistvale.Tests.Core;

/// <summary>Hears one question on this machine, says its line and hangs up.</summary>
internal sealed class SmallServer : IAsyncDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Task talk;

    public SmallServer(string line)
    {
        listener.Start();
        talk = Talk(line);
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/time";

    public string Heard { get; private set; } = "";

    public async ValueTask DisposeAsync()
    {
        listener.Stop();
        await talk;
    }

    public static string Http(string body) =>
        $"HTTP/1.1 200 OK\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n{body}";

    private async Task Talk(string line)
    {
        try
        {
            while (true)
            {
                using var caller = await listener.AcceptTcpClientAsync();
                var buffer = new byte[4096];
                var length = await caller.GetStream().ReadAsync(buffer);
                Heard += Encoding.ASCII.GetString(buffer, 0, length);
                await caller.GetStream().WriteAsync(Encoding.ASCII.GetBytes(line));
            }
        }
        catch (Exception fault) when (fault is SocketException or InvalidOperationException)
        {
            // The test is over: the listener was stopped while it waited, or between two callers.
        }
    }
}
