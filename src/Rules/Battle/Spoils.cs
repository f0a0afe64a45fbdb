using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Remembers what the hero had, and tells at any later time what has come since.</summary>
public sealed class Spoils
{
    private static readonly Stock[] Stocks = Enum.GetValues<Stock>();

    private readonly Realm realm;
    private readonly int level;
    private readonly int since;
    private readonly int[] stocks;
    private readonly Dictionary<string, int> things;
    private readonly Dictionary<Stock, int> plundered = [];
    private int experience;

    public Spoils(Realm realm)
    {
        this.realm = realm;
        (level, experience) = (realm.Hero.Level, realm.Hero.Experience);
        since = realm.Progress.Calendar.TicksElapsed;
        stocks = [.. Stocks.Select(stock => realm.Progress.Stocks[stock])];
        things = CountThings();
    }

    /// <summary>A round is an hour, where time doesn't stand still for a fight.</summary>
    public int Hours => realm.Progress.Calendar.TicksElapsed - since;

    public int Levels => realm.Hero.Level - level;

    public int Experience => Enumerable.Range(level, Levels).Sum(Unit.ExpForLevel) + realm.Hero.Experience - experience;

    /// <summary>What has come in: goods of the house first, then things. What was stolen meanwhile stands by itself.</summary>
    public IReadOnlyList<Portion> Goods =>
    [
        .. Stocks.Select(stock => new Portion(stock, realm.Progress.Stocks[stock] - stocks[(int)stock] + plundered.GetValueOrDefault(stock))).Where(gain => gain.Count > 0),
        .. CountThings().Select(thing => new Portion(thing.Key, thing.Value - things.GetValueOrDefault(thing.Key))).Where(gain => gain.Count > 0),
    ];

    /// <summary>What nimble fingers took from the stores while he was busy, in a sentence. None: nothing is missing.</summary>
    public IEnumerable<string> Missing => plundered.Count == 0
        ? []
        : [string.Format(BattleTexts.Plundered, string.Join(", ", plundered.Select(part => realm.Catalogues.Items.TextOf(new(part.Key, part.Value)))))];

    public void Plunder(Stock stock, int amount) => plundered[stock] = plundered.GetValueOrDefault(stock) + amount;

    /// <summary>What comes in meanwhile was not fought for: at dusk the hall pays its members. And whoever pays for a task says how much.</summary>
    public void LeaveOut(Action meanwhile)
    {
        int[] before = [.. Stocks.Select(stock => realm.Progress.Stocks[stock])];
        var (learnt, carried) = (Experience, CountThings());
        meanwhile();
        experience += Experience - learnt;
        foreach (var (thing, count) in CountThings())
            things[thing] = things.GetValueOrDefault(thing) + count - carried.GetValueOrDefault(thing);

        foreach (var stock in Stocks)
            stocks[(int)stock] += realm.Progress.Stocks[stock] - before[(int)stock];
    }

    private Dictionary<string, int> CountThings()
    {
        var inventory = realm.Hero.Inventory;
        return inventory.Bag.Concat(inventory.Store).Concat(inventory.Materials).Concat(inventory.SkillBooks).Concat(inventory.Consumables)
            .GroupBy(item => item.Id)
            .ToDictionary(stack => stack.Key, stack => stack.Sum(item => item.Count));
    }
}
