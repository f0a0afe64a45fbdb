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
    private readonly (string Name, int Count)[] money = MoneyOf(life);
    private readonly byte[] saved = life.Write();
    private readonly string barns = string.Join(' ', Enum.GetValues<Stock>().Select(life.Progress.Stocks.StoreLevel));
    private readonly string? skillInMind = life.IsInBattle ? (life.Battle.Script as FactionHomeMode)?.Prize?.Name : null;

    /// <summary>He fights, or first words are said and a gift buys him a fair start. Whoever takes the fight back has its price again.</summary>
    private readonly bool isForFight = life.IsInBattle && (life.Battle.IsFightOpen || life.Battle.Halted);

    private string Rest => $"{Money().Replace(Encoding.UTF8.GetString(saved), "")} {barns} {skillInMind}";

    /// <summary>Asks whether what was paid since then has brought anything that is there to stay.</summary>
    public void CheckSpending(Playthrough now)
    {
        if (now != life || isForFight)
            return;

        var spent = money.Zip(MoneyOf(life), (before, left) => (before.Name, Count: before.Count - left.Count)).Where(change => change.Count != 0).ToList();
        if (spent.Count > 0 && spent.TrueForAll(change => change.Count > 0) && new Purse(life) is { isForFight: false } after && Rest == after.Rest)
            throw new InvalidOperationException($"Gone without a trace: {string.Join(", ", spent.Select(change => $"{change.Count} of {change.Name}"))}.");
    }

    private static (string Name, int Count)[] MoneyOf(Playthrough life) =>
    [
        .. Enum.GetValues<Stock>().Select(stock => (stock.ToString(), life.Progress.Stocks[stock])),
        .. new[] { ItemIds.ReadingSlip, ItemIds.SafeConduct }.Select(id => (id, life.Hero.Inventory.Find(id)?.Count ?? 0)),
    ];

    [GeneratedRegex("""
        "(random|untold|notices)":\[[^]]*\],|"stocks":\{[^}]*\},|"(isInPlace|lastClockTime|lastDate)":[^,]*,|\{"id":"item\.(reading-slip|safe-conduct)"[^}]*\},?
        """)]
    private static partial Regex Money();
}
