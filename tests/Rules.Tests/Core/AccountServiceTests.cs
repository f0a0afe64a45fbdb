/*
 * Signs in through AccountService against a small local server that gives one prepared answer,
 * then compares the reply, the profile and the client's token with what that answer deserves.
 * `Answer` builds and signs the server's words, and `Set` gives the service the matching signing
 * text and the server's address.
 */
using Mistvale.Core;

namespace Mistvale.Tests.Core;

public class AccountServiceTests
{
    /// <summary>
    /// In milliseconds, whereas the profile's LastServerTime counts seconds.
    /// </summary>
    private const long Now = 1_900_000_000_000;

    private static readonly byte[] Key = [.. Enumerable.Repeat((byte)3, 32)];

    [Fact]
    public async Task ASignInIsRememberedButNeverInTheClear()
    {
        await using var server = new SmallServer(Answer(Now, "wick", "1_stay"));
        using var client = new ServiceClient();
        var profile = new Profile();
        var accounts = new AccountService(client, Set(server.Address), profile);

        var reply = await accounts.SignInAsync("Vey Rowan", "soup");

        Assert.Equal(new SignIn("a-77", SetSavesAside: false), reply.Value);
        Assert.Equal(("a-77", "lamp-oil"), (profile.AccountId, client.AccessToken));
        // What comes back is the name and the digest of the password, not the password itself.
        Assert.Equal(("Vey Rowan", Digest.Md5Upper("soup")), accounts.Remembered);
        Assert.DoesNotContain("Vey", profile.RememberedSignIn, StringComparison.Ordinal);
        Assert.DoesNotContain("soup", server.Heard, StringComparison.Ordinal);
        Assert.StartsWith("POST /time HTTP", server.Heard, StringComparison.Ordinal);
    }

    /// <summary>
    /// Each case spoils one thing: the signing secret, the time, the form of the version or its
    /// leading number. The late answer is correctly signed, but 1,899,999,995 seconds lies before
    /// the 1,899,999,999 already seen.
    /// </summary>
    [Theory]
    [InlineData(Now, "wax", "1_fresh", ServiceFault.Untrusted)]
    [InlineData(Now - 5000, "wick", "1_fresh", ServiceFault.Untrusted)]
    [InlineData(Now, "wick", "fresh", ServiceFault.Untrusted)]
    [InlineData(Now, "wick", "2_fresh", ServiceFault.Outdated)]
    public async Task WhatCannotBeTrustedChangesNothing(long time, string secret, string version, ServiceFault fault)
    {
        await using var server = new SmallServer(Answer(time, secret, version));
        using var client = new ServiceClient();
        var profile = new Profile { AccountId = "guest", LastServerTime = (Now / 1000) - 1 };

        var reply = await new AccountService(client, Set(server.Address), profile).SignInAsync("Vey Rowan", "soup");

        Assert.Equal(new ServiceReply<SignIn>(null, fault), reply);
        // A failed sign-in must leave the earlier account in place and store neither a sign-in nor
        // a token.
        Assert.Equal(("guest", null, null), (profile.AccountId, profile.RememberedSignIn, client.AccessToken));
    }

    [Fact]
    public async Task AServersWordsAreShownWithoutMarks()
    {
        // Whole marks go, the unclosed one at the end goes too, and the line break vanishes
        // without leaving a space, hence "beingclean".
        await using var server = new SmallServer(SmallServer.Http("""{"status":503,"message":"[red]The lamps[/] are being\nclean[b"}"""));
        using var client = new ServiceClient();

        var reply = await new AccountService(client, Set(server.Address), new Profile()).SignInAsync("Vey Rowan", "soup");

        Assert.Equal(new ServiceReply<SignIn>(null, ServiceFault.Refused, "The lamps are beingclean"), reply);
    }

    /// <summary>
    /// The signature is the digest of the time's digits followed by the secret. The gap between the
    /// last two braces is needed, since a pair of them would be read as the end of an insertion.
    /// </summary>
    private static string Answer(long time, string secret, string version) => SmallServer.Http(
        $$"""
        {"status":200,"data":{"account":"a-77","token":"lamp-oil","version":"{{version}}","time":"{{time}}",
        "signature":"{{Digest.Md5Upper(time + secret)}}" } }
        """);

    private static Configuration Set(string address) => new()
    {
        SaveKey = Key,
        TextKey = Key,
        PortableKey = Key,
        SigningText = "wick",
        Addresses = new ServiceAddresses { SignIn = [address] },
    };
}
