using System.Text;
using System.Text.RegularExpressions;
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;

namespace Mistvale.Hand;

/// <summary>What somebody could pay with, and all else that he has. Whoever is poorer afterwards has something else instead.</summary>
internal sealed partial class Purse(Playthrough life)
{
    private readonly (string Name, int Count)[] money =
    [
        .. Enum.GetValues<Stock>().Select(stock => (stock.ToString(), life.Progress.Stocks[stock])),
        .. new[] { ItemIds.ReadingSlip, ItemIds.SafeConduct }.Select(id => (id, life.Hero.Inventory.Find(id)?.Count ?? 0)),
    ];

    private readonly string rest = RestOf(life);
    private readonly bool isForFight = IsFightNear(life);

    /// <summary>Asks whether what was paid since then has brought anything that is there to stay. A fight takes its price, and whoever takes it back has that again.</summary>
    public void CheckSpending(Playthrough now)
    {
        if (now != life || isForFight || IsFightNear(life))
            return;

        var after = new Purse(life);
        var spent = money.Zip(after.money, (before, left) => (before.Name, Count: before.Count - left.Count)).Where(change => change.Count != 0).ToList();
        if (spent.Count > 0 && spent.TrueForAll(change => change.Count > 0) && rest == after.rest)
            throw new InvalidOperationException($"Gone without a trace: {string.Join(", ", spent.Select(change => $"{change.Count} of {change.Name}"))}.");
    }

    /// <summary>While the first words are said, nobody stands there yet, and a gift may buy a fair start.</summary>
    private static bool IsFightNear(Playthrough life) => life.IsInBattle && (life.Battle.IsFightOpen || life.Battle.Halted);

    /// <summary>What is saved, but for the money; the size of the barns, which stands beside it; and a skill that he has only in his head.</summary>
    private static string RestOf(Playthrough life)
    {
        var saved = Money().Replace(Encoding.UTF8.GetString(life.Write()), "");
        var barns = Enum.GetValues<Stock>().Select(life.Progress.Stocks.StoreLevel);
        var inMind = life.IsInBattle ? (life.Battle.Script as FactionHomeMode)?.Prize?.Name : null;
        return $"{saved} {string.Join(' ', barns)} {inMind}";
    }

    [GeneratedRegex("""
        "(random|untold|notices)":\[[^]]*\],|"stocks":\{[^}]*\},|"(isInPlace|lastClockTime)":[^,]*,|\{"id":"item\.(reading-slip|safe-conduct)"[^}]*\},?
        """)]
    private static partial Regex Money();
}
