/*
 * Settles what a new life begins with, by one of two ways. Founded draws seeds and fills the first
 * savings, while From reads the last world of a succession and takes over its lineage, stocks and
 * shop seed. HeroCreation holds the result while the player chooses, and writes to its Lineage and
 * Stocks. When the life begins it calls MakeHeir for the hero, ToProgress for the new save, then
 * LoadTeam and LoadAncestors, which need the Playthrough or its units.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>What a life starts with: a new line's first savings, or all that the last hero handed on.</summary>
internal sealed class Heritage
{
    /// <summary>Unit by which the first savings are measured.</summary>
    private const int StartUnit = 1000;
    private const int StartJade = 200;

    /// <summary>
    /// Null together with succession for a new line; the members below tell the two cases apart by
    /// that.
    /// </summary>
    private readonly SaveData? last;
    private readonly SuccessionState? succession;
    private readonly LifeHost host;

    private Heritage(LifeHost host, int seed, int shopSeed)
    {
        this.host = host;
        Seed = seed;
        ShopSeed = shopSeed;
        foreach (var stock in (Stock[])[Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs])
            Stocks.Add(stock, 2 * StartUnit, ignoreCap: true);

        Stocks.Add(Stock.Lore, 4 * StartUnit, ignoreCap: true);
        Stocks.Add(Stock.Amber, 8 * StartUnit);
        Stocks.Add(Stock.Jade, StartJade);
    }

    private Heritage(LifeHost host, SuccessionState succession)
    {
        this.host = host;
        this.succession = succession;
        last = new WorldReader(host, succession.LastWorld).ReadProgress();
        Lineage = last.Lineage;
        Stocks = last.Stocks;
        ShopSeed = last.ShopSeed;
        // Reads RunCount before HeroCreation.Begin raises it. A last seed of 500 with a RunCount
        // of 2 gives 500 + 294 + 147 = 941.
        Seed = last.Seed + (147 * Lineage.RunCount) + 147;
        Lineage.RebirthRank++;
        Heir = MakeHeir(host.Catalogues.UnitsFor(Lineage.Terms));
    }

    public int Seed { get; }

    public int ShopSeed { get; }

    public Lineage Lineage { get; } = new();

    /// <summary>
    /// ToProgress hands on this same object, so jade paid for a redraw before the life begins is
    /// missing from the new life too.
    /// </summary>
    public Stocks Stocks { get; } = new();

    /// <summary>"Vey" of "Vey Rowan".</summary>
    public string FamilyName => (last?.Hero.GivenName ?? LifeTexts.HeroName).Split(' ')[0];

    /// <summary>The child as the old life knew it; none for a new line.</summary>
    public Unit? Heir { get; }

    /// <summary>
    /// Without a seed the clock feeds the dice. The length of GuestId counts as well: with 10
    /// characters, a first draw of 500 makes the seed 620, and a second of 200 makes the shop seed
    /// 440.
    /// </summary>
    public static Heritage Founded(LifeHost host, int? seed)
    {
        host.Profile.EnsureAccount(null);
        var dice = new RandomSource(seed ?? host.Clock.Now);
        var length = host.Profile.GuestId.Length;
        return new Heritage(host, dice.Next(1, 1000) + (12 * length), dice.Next(1, 500) + (24 * length));
    }

    public static Heritage From(LifeHost host, SuccessionState succession) => new(host, succession);

    /// <summary>The heir as a person of the new life.</summary>
    public Unit? MakeHeir(UnitCatalogue units)
    {
        if (last is null || succession is null)
            return null;

        // Throws when no child bears the heir's id.
        var saved = succession.LastWorld.GetProperty("children").EnumerateArray()
            .First(child => child.GetProperty("id").GetString() == succession.HeirId);
        var unit = units.Load(saved, host.Log)!;
        unit.ClearSkills();
        // Reaches the new hero only through Heir, whose growth HeroCreation.RollGrowth fades and
        // adds to its roll; MakeHero then overwrites the unit's own.
        if (succession.IsPaid && unit.Growth is { } growth)
            unit.Growth = growth.Scaled(0.8f);

        Move(last.Hero.Inventory, unit.Inventory);
        return unit;
    }

    public void LoadTeam(Playthrough life)
    {
        if (succession is not null)
            new WorldReader(host, succession.LastWorld).ReadTeam(life);
    }

    /// <summary>Everybody who had the lamp before. Their bags have been handed on with it.</summary>
    public IReadOnlyList<Unit> LoadAncestors(UnitCatalogue units)
    {
        if (succession is null)
            return [];

        var ancestors = succession.LastWorld.GetProperty("ancestors").EnumerateArray().Select(saved => units.Load(saved, host.Log)).OfType<Unit>().ToList();
        ancestors.ForEach(ancestor => ancestor.Inventory.Clear());
        return ancestors;
    }

    /// <summary>
    /// Leaves the source filled. MakeHeir runs once for Heir and again for the hero, and the second
    /// run must still find the last hero's things.
    /// </summary>
    private static void Move(Inventory from, Inventory to)
    {
        to.Bag.AddRange(from.Bag);
        to.Store.AddRange(from.Store);
        to.Materials.AddRange(from.Materials);
        to.SkillBooks.AddRange(from.SkillBooks);
        to.Consumables.AddRange(from.Consumables);
    }

    /// <summary>A fresh start for the hero, with whatever outlasts a life.</summary>
    public SaveData ToProgress(Unit hero, BonusBoard talents) => new()
    {
        Hero = hero,
        Seed = Seed,
        ShopSeed = ShopSeed,
        Bonuses = talents,
        Lineage = Lineage,
        Stocks = Stocks,
        Calendar = new Calendar { TicksTotal = last?.Calendar.TicksTotal ?? 0 },
        Gear = last?.Gear ?? new GearRack(),
        DailyShop = last is null ? new DailyShop() : new DailyShop { Stock = last.DailyShop.Stock, LastRestock = last.DailyShop.LastRestock },
        Party = last?.Party ?? new PartyProgress(),
        Contests = new Contests { DuelDay = last?.Contests.DuelDay ?? new DuelDay() },
        LastClockTime = last?.LastClockTime ?? 0,
    };
}
