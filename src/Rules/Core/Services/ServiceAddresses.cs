namespace Mistvale.Core;

/// <summary>Where to ask; the second address of a list is tried once when the first does not answer.</summary>
public sealed class ServiceAddresses
{
    public IReadOnlyList<string> Time { get => field ?? []; init; }

    public IReadOnlyList<string> SignIn { get => field ?? []; init; }

    public IReadOnlyList<string> GuestSignIn { get => field ?? []; init; }

    public IReadOnlyList<string> Register { get => field ?? []; init; }

    /// <summary>The number of the copy is added to each.</summary>
    public IReadOnlyList<string> SaveDownload { get => field ?? []; init; }

    public IReadOnlyList<string> SaveUpload { get => field ?? []; init; }

    public IReadOnlyList<string> Ranking { get => field ?? []; init; }

    public IReadOnlyList<string> DuelDownload { get => field ?? []; init; }

    public IReadOnlyList<string> DuelUpload { get => field ?? []; init; }

    /// <summary>Where players' notes to the makers go.</summary>
    public IReadOnlyList<string> Report { get => field ?? []; init; }

    /// <summary>Where it is told that a lamp was handed on. A digest is added to each.</summary>
    public IReadOnlyList<string> News { get => field ?? []; init; }

    /// <summary>Pages that a browser opens.</summary>
    public string MorePage { get => field ?? ""; init; }

    public string ContactPage { get => field ?? ""; init; }
}
