using System.Text;
using System.Text.RegularExpressions;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;

namespace Mistvale.Hand;

/// <summary>What somebody could pay with, and all else that he has. Whoever is poorer afterwards has something else instead.</summary>
internal sealed partial class Purse
{
    private readonly Playthrough life;
    private readonly (string Name, int Count)[] money;
    private readonly string rest;
    private readonly bool wasFighting;

    public Purse(Playthrough life)
    {
        this.life = life;
        var (progress, things) = (life.Progress, life.Hero.Inventory);
        money =
        [
            .. Enum.GetValues<Stock>().Select(stock => (stock.ToString(), progress.Stocks[stock])),
            .. new[] { ItemIds.ReadingSlip, ItemIds.SafeConduct }.Select(id => (id, things.Find(id)?.Count ?? 0)),
        ];
        wasFighting = IsFighting;
        rest = (life.IsInBattle ? (life.Battle.Script as FactionHomeMode)?.Prize?.Name : "") + string.Join(' ', Enum.GetValues<Stock>().Select(progress.Stocks.StoreLevel)) + Money().Replace(Encoding.UTF8.GetString(life.Write()), "");
    }

    private bool IsFighting => life is { IsInBattle: true, Battle.IsFightOpen: true };

    /// <summary>Asks whether what was paid since then has brought anything that is there to stay. What a fight costs, whoever lost it has had already.</summary>
    public void CheckSpending(Playthrough now)
    {
        if (now != life || wasFighting || IsFighting)
            return;

        var after = new Purse(life);
        var spent = money.Zip(after.money, (before, left) => (before.Name, Count: before.Count - left.Count)).Where(change => change.Count != 0).ToList();
        if (spent.Count > 0 && spent.TrueForAll(change => change.Count > 0) && rest == after.rest)
            throw new InvalidOperationException($"Gone without a trace: {string.Join(", ", spent.Select(change => $"{change.Count} of {change.Name}"))}.");
    }

    [GeneratedRegex("""
        "(random|untold|notices)":\[[^]]*\],|"stocks":\{[^}]*\},|"(isInPlace|lastClockTime)":[^,]*,|\{"id":"item\.(reading-slip|safe-conduct)"[^}]*\},?
        """)]
    private static partial Regex Money();
}
