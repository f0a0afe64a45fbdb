using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mistvale.Tests;

public sealed class ServiceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mistvale-engine-").FullName;
    private readonly List<string> log = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void PreferencesComeBackAndKeepTheirKind()
    {
        var path = Path.Combine(folder, "deep", "preferences.json");
        var first = new Preferences(path, log.Add);
        first.Set("sound", .25f);
        first.Set("name", "Vey");
        first.Set("mist", false);
        first.Save();

        var second = new Preferences(path, log.Add);
        Assert.Equal((.25f, "Vey", false, 7), (second.Get("sound", 1f), second.Get("name", ""), second.Get("mist", true), second.Get("name", 7)));
        Assert.Empty(log);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"sound\": ")]
    [InlineData("null")]
    [InlineData("[1, 2]")]
    public void BrokenPreferencesAreSetAsideAndSaidSo(string content)
    {
        var path = Path.Combine(folder, "preferences.json");
        File.WriteAllText(path, content);
        var preferences = new Preferences(path, log.Add);

        Assert.Equal(content, File.ReadAllText(preferences.BrokenFile!));
        Assert.Single(log);
        preferences.Set("sound", 1);
        preferences.Save();
        Assert.Null(new Preferences(path).BrokenFile);
    }

    [Fact]
    public void AMissingPictureIsLoggedOnce()
    {
        var pictures = new PictureStore(folder, log.Add);
        Assert.True(pictures.IsMissing("portraits/nobody"));
        Assert.True(pictures.IsMissing("portraits/nobody"));
        Assert.Equal(Vector2.Zero, pictures.SizeOf("portraits/nobody"));
        Assert.Single(log);
    }

    [Fact]
    public async Task ABrokenPictureCountsAsMissing()
    {
        File.WriteAllText(Path.Combine(folder, "torn.png"), "no picture at all");
        var pictures = new PictureStore(folder, log.Add);
        pictures.Prepare("torn");
        for (var i = 0; i < 200 && !pictures.IsMissing("torn"); i++)
            await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.True(pictures.IsMissing("torn"));
        Assert.Equal(Vector2.Zero, pictures.SizeOf("torn"));
        Assert.Single(log);
    }

    [Theory]
    [InlineData("http://mistvale.example/rank")]
    [InlineData("file:///etc/passwd")]
    [InlineData("no address")]
    public void OnlySafeAddressesAreAsked(string address)
    {
        var answer = Ask(web => (done => web.Get(address, done)));
        Assert.Equal((false, 0), (answer.Succeeded, answer.Status));
    }

    [Fact]
    public async Task AnswersComeOnTheMainThreadAndNeverFromAnotherHost()
    {
        using var server = new OneShotServer("HTTP/1.1 200 OK\r\nContent-Length: 5\r\nConnection: close\r\n\r\nhello");
        var thread = 0;
        var answer = Ask(web => done => web.Get(server.Address, got =>
        {
            thread = Environment.CurrentManagedThreadId;
            done(got);
        }));
        Assert.Equal(("hello", true, Environment.CurrentManagedThreadId), (answer.Text, answer.Succeeded, thread));
        await server.Served;

        using var liar = new OneShotServer("HTTP/1.1 302 Found\r\nLocation: https://elsewhere.example/\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
        Assert.Equal("The server sent us elsewhere.", Ask(web => done => web.Get(liar.Address, done)).Fault);
    }

    private static WebAnswer Ask(Func<WebRequests, Action<Action<WebAnswer>>> request)
    {
        var stage = new Stage();
        using var web = new WebRequests(stage);
        WebAnswer? answer = null;
        request(web)(got => answer = got);
        var patience = DateTime.UtcNow.AddSeconds(20);
        while (answer is null && DateTime.UtcNow < patience)
        {
            Thread.Sleep(5);
            stage.Advance(.01f);
        }

        return answer ?? throw new TimeoutException();
    }

    private sealed class OneShotServer : IDisposable
    {
        private readonly TcpListener listener = new(IPAddress.Loopback, 0);

        public OneShotServer(string reply)
        {
            listener.Start();
            Served = ServeAsync(reply);
        }

        public Task Served { get; }

        public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";

        public void Dispose() => listener.Dispose();

        private async Task ServeAsync(string reply)
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            _ = await stream.ReadAsync(new byte[4096]);
            await stream.WriteAsync(Encoding.ASCII.GetBytes(reply));
        }
    }
}
