namespace Mistvale.Core;

/// <summary>Where to ask; the second address of a list is tried once when the first does not answer.</summary>
public sealed class ServiceAddresses
{
    public IReadOnlyList<string> Time { get; init; } = [];

    public IReadOnlyList<string> SignIn { get; init; } = [];

    public IReadOnlyList<string> GuestSignIn { get; init; } = [];

    public IReadOnlyList<string> Register { get; init; } = [];

    public IReadOnlyList<string> SaveDownload { get; init; } = [];

    public IReadOnlyList<string> SaveUpload { get; init; } = [];

    public IReadOnlyList<string> Ranking { get; init; } = [];

    public IReadOnlyList<string> DuelDownload { get; init; } = [];

    public IReadOnlyList<string> DuelUpload { get; init; } = [];

    /// <summary>Pages that a browser opens.</summary>
    public string MorePage { get; init; } = "";

    public string ContactPage { get; init; } = "";
}
