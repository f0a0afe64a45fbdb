/*
 * Asks TimeService for the time from small local servers and checks which answers it accepts.
 * Answer turns the name of a case into the raw reply, Envelope signs a time as the service expects
 * it, and Set names the addresses to ask. A good answer moves LastServerTime on, and a refused one
 * must leave it alone.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public sealed class TimeServiceTests
{
    /// <summary>
    /// In milliseconds. The service gives whole seconds, so the 999 at the end must be dropped and
    /// not rounded up.
    /// </summary>
    private const long Evening = 1_900_000_000_999;

    [Theory]
    [InlineData("good", ServiceFault.None)]
    [InlineData("forged", ServiceFault.Untrusted)]
    [InlineData("old", ServiceFault.Untrusted)]
    [InlineData("without data", ServiceFault.Untrusted)]
    [InlineData("half", ServiceFault.Unreachable)]
    [InlineData("silence", ServiceFault.Unreachable)]
    [InlineData("signed out", ServiceFault.SignInExpired)]
    [InlineData("elsewhere", ServiceFault.Unreachable)]
    public async Task OnlyASignedNewAnswerIsBelieved(string kind, ServiceFault fault)
    {
        await using var server = new SmallServer(Answer(kind));
        // One second before Evening, so the good answer is just new enough. The old one is 100
        // seconds earlier than Evening and so lies 99 seconds before this.
        var profile = new Profile { LastServerTime = (Evening / 1000) - 1 };
        using var client = new ServiceClient { AccessToken = "lamp" };
        var service = new TimeService(client, Set(server.Address), profile);

        var reply = await service.AskAsync();

        Assert.Equal(fault, reply.Fault);
        Assert.Equal(reply.IsGood ? Evening / 1000 : 0, reply.Value);
        Assert.Equal(reply.IsGood ? Evening / 1000 : (Evening / 1000) - 1, profile.LastServerTime);
        Assert.Contains("Authorization: Bearer lamp", server.Heard, StringComparison.Ordinal);
    }

    [Fact]
    public async Task TheSecondAddressIsAskedWhenTheFirstIsSilent()
    {
        await using var silent = new SmallServer("");
        await using var server = new SmallServer(Answer("good"));
        using var client = new ServiceClient();

        var reply = await new TimeService(client, Set(silent.Address, server.Address), new Profile()).AskAsync();

        Assert.Equal(Evening / 1000, reply.Value);
    }

    [Fact]
    public async Task NothingIsSentInTheClearToAnotherMachine()
    {
        using var client = new ServiceClient();

        // Plain http will do for the local servers of the other tests, but not for an address
        // elsewhere.
        var reply = await new TimeService(client, Set("http://192.0.2.1/time"), new Profile()).AskAsync();

        Assert.Equal(ServiceFault.Unreachable, reply.Fault);
    }

    private static Configuration Set(params string[] addresses) => new()
    {
        SaveKey = [],
        TextKey = [],
        PortableKey = [],
        SigningText = "wick",
        Addresses = new ServiceAddresses { Time = addresses },
    };

    /// <summary>
    /// The half answer lacks its last 20 characters while its Content-Length still promises them.
    /// The signed-out one says 401 only in its body, under an HTTP status of 200.
    /// </summary>
    private static string Answer(string kind) => kind switch
    {
        "good" => Envelope(Evening, "wick"),
        "forged" => Envelope(Evening, "wax"),
        "old" => Envelope(Evening - 100_000, "wick"),
        "without data" => SmallServer.Http("""{"status":"200"}"""),
        "half" => Envelope(Evening, "wick")[..^20],
        "signed out" => SmallServer.Http("""{"status":401,"message":"Who are you?"}"""),
        "elsewhere" => "HTTP/1.1 302 Found\r\nLocation: https://example.org/\r\nContent-Length: 0\r\n\r\n",
        _ => "",
    };

    /// <summary>
    /// The signature covers the digits of the time with the secret directly after them, so another
    /// time or another secret gives another signature.
    /// </summary>
    private static string Envelope(long time, string secret) =>
        SmallServer.Http($$"""{"status":"200","data":{"time":"{{time}}","signature":"{{Digest.Md5Upper(time + secret)}}" } }""");

}
