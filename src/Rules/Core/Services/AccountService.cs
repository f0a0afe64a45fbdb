using System.Globalization;
using System.Text.Json;

namespace Mistvale.Core;

/// <summary>Signs the player in at the account server. Without one, the guest of this machine plays at once.</summary>
public sealed class AccountService(ServiceClient client, Configuration configuration, Profile profile)
{
    public const int ShortestName = 6;

    /// <summary>Build of the game that the server compares with the one it asks for.</summary>
    private const int Build = 1;

    private const string FreshStart = "fresh";

    /// <summary>Nothing in the game makes an account anything else.</summary>
    private const string UsualStatus = "usual";

    public bool IsSet => configuration.Addresses.SignIn.Count > 0;

    /// <summary>Name and digest of the last sign-in; none when nobody is remembered.</summary>
    public (string Account, string Digest)? Remembered =>
        profile.RememberedSignIn is { } text
        && TextCipher.Decipher(text, configuration.TextKey)?.Split('\n') is [var account, var digest] ? (account, digest) : null;

    public Task<ServiceReply<SignIn>> SignInAsync(string account, string password) =>
        AskAsync(configuration.Addresses.SignIn, account, Digest.Md5Upper(password), isGuest: false);

    public Task<ServiceReply<SignIn>> SignInAgainAsync() =>
        Remembered is { } known
            ? AskAsync(configuration.Addresses.SignIn, known.Account, known.Digest, isGuest: false)
            : Task.FromResult(new ServiceReply<SignIn>(null, ServiceFault.SignInExpired));

    /// <summary>Signs in under the random id of this machine.</summary>
    public Task<ServiceReply<SignIn>> SignInAsGuestAsync()
    {
        profile.EnsureAccount(null);
        return AskAsync(configuration.Addresses.GuestSignIn, profile.GuestId, Digest.Md5Upper(configuration.GuestPassword), isGuest: true);
    }

    /// <summary>Makes an account. The player signs in with it afterwards.</summary>
    public async Task<ServiceReply<bool>> RegisterAsync(string account, string password)
    {
        var reply = await client.PostAsync(configuration.Addresses.Register, Fields(account, Digest.Md5Upper(password))).ConfigureAwait(false);
        return reply.IsGood ? new(true) : reply.As<bool>();
    }

    private Dictionary<string, string> SignInFields(string account, string digest) => new(Fields(account, digest))
    {
        ["status"] = UsualStatus,
        ["channel"] = configuration.Channel,
    };

    private Dictionary<string, string> Fields(string account, string digest) => new()
    {
        ["account"] = account,
        ["password"] = digest,
        ["signature"] = Digest.Md5Upper(account + configuration.SigningText),
        ["build"] = Build.ToString(),
    };

    private async Task<ServiceReply<SignIn>> AskAsync(IReadOnlyList<string> addresses, string account, string digest, bool isGuest)
    {
        var reply = await client.PostAsync(addresses, SignInFields(account, digest)).ConfigureAwait(false);
        return reply.IsGood ? Accept(reply.Value, account, digest, isGuest) : reply.As<SignIn>();
    }

    /// <summary>Nothing of the answer counts before its signature and its time do.</summary>
    private ServiceReply<SignIn> Accept(JsonElement data, string account, string digest, bool isGuest)
    {
        if (SignedTime.Read(data, configuration) is not { } seconds
            || seconds <= profile.LastServerTime
            || Text(data, "account") is not { } accountId
            || Text(data, "token") is not { } token
            || token.Any(letter => !char.IsAscii(letter) || char.IsControl(letter))
            || Text(data, "version")?.Split('_') is not [var wanted, var order]
            || !int.TryParse(wanted, NumberStyles.None, CultureInfo.InvariantCulture, out var build))
        {
            return new(null, ServiceFault.Untrusted);
        }

        profile.LastServerTime = seconds;
        if (build > Build)
            return new(null, ServiceFault.Outdated);

        profile.EnsureAccount(null);
        profile.AccountId = accountId;
        profile.RememberedSignIn = isGuest ? null : TextCipher.Encipher($"{account}\n{digest}", configuration.TextKey);
        client.AccessToken = token;
        return new(new SignIn(accountId, order == FreshStart));
    }

    private static string? Text(JsonElement data, string name) =>
        data.TryGetProperty(name, out var member) && member.ValueKind == JsonValueKind.String ? member.GetString() : null;
}
