using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Mistvale.Core;

/// <summary>Compares the draws of all players; without a server, those that were made on this machine.</summary>
public sealed partial class RankingService(ServiceClient client, Configuration configuration, Profile profile)
{
    private const char Separator = '|';
    private const int LocalEntries = 20;

    /// <summary>Reports the own figure and answers the ranking, best first.</summary>
    public async Task<ServiceReply<IReadOnlyList<RankingEntry>>> ReportAsync(RankingEntry own)
    {
        if (configuration.Addresses.Ranking.Count == 0)
            return new(KeepHere(own));

        var text = string.Join(Separator, own.Name, own.Faction, own.Draws);
        var draws = own.Draws.ToString();
        var signature = Digest.Md5Upper(profile.AccountId + text + draws + configuration.SigningText);
        var query = $"?account={Uri.EscapeDataString(profile.AccountId)}&entry={Uri.EscapeDataString(text)}&draws={draws}&signature={signature}";
        var reply = await client.GetAsync(configuration.Addresses.Ranking, query).ConfigureAwait(false);
        if (!reply.IsGood)
            return reply.As<IReadOnlyList<RankingEntry>>();

        return reply.Value.ValueKind == JsonValueKind.Array
            ? new(reply.Value.EnumerateArray().Select(Read).OfType<RankingEntry>().ToList())
            : new(null, ServiceFault.Untrusted);
    }

    /// <summary>Between the parts of an entry that a server has wrapped up. Names hold that letter, too, but a hall's begins with a capital.</summary>
    [GeneratedRegex(@"m(?=[\p{Lu}\d])")]
    private static partial Regex WrappedSeparator { get; }

    /// <summary>Servers send an entry as it was reported, or wrapped up. One with missing parts is skipped.</summary>
    private static RankingEntry? Read(JsonElement entry) => entry.ValueKind == JsonValueKind.Object
        ? entry.TryGetProperty("entry", out var text) ? Read(WrappedSeparator.Split(text.ToString())) : null
        : Read(entry.ToString().Split(Separator));

    private static RankingEntry? Read(string[] parts) =>
        parts is [var name, var faction, var draws, ..]
        && int.TryParse(draws, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? new RankingEntry(name, faction, number)
            : null;

    private List<RankingEntry> KeepHere(RankingEntry own)
    {
        profile.Ranking = [.. profile.Ranking
            .Where(entry => entry.Name != own.Name)
            .Append(own)
            .OrderByDescending(entry => entry.Draws)
            .Take(LocalEntries)];
        return profile.Ranking;
    }
}
