/*
 * Runs a list of deals, each on a new journey, and writes down what every deal took and brought.
 * Deals yields a name and an action; Trade prepares the journey, counts everything with Count,
 * does the deal, counts again and turns the differences into one line of text. With a full purse
 * the lines are compared with the kept list purchases.txt, and with an empty one they must be
 * blank. MakeRich and MakePoor are the two preparations, and they run before the first count so
 * that their own changes don't show.
 */
using Mistvale.Battle;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Journey;
using Mistvale.Life;
using Mistvale.World;

namespace Mistvale.Tests.World;

/// <summary>Whatever can be had for a price, had once: what it took and what it brought, to the hero, the house and the party.</summary>
public sealed class PurchaseTests
{
    /// <summary>
    /// The hall whose archives, members and exchange the deals use.
    /// </summary>
    private const string Other = FactionIds.RollingDrum;

    /// <summary>These take time or trust, and nothing that lies in a purse.</summary>
    private static readonly string[] Free = ["strength of another", "coppers for waiting", "provisions for waiting"];

    /// <summary>By how much these grow, chance decides.</summary>
    private static readonly string[] Attributes = ["hit points", "attack", "defence", "agility", "spirit"];

    /// <summary>
    /// Each line is a name, a colon and the changes, in the order in which Deals yields them. A new
    /// deal, a new name or another order therefore changes what is compared with purchases.txt.
    /// </summary>
    [Fact]
    public void EveryPriceBringsItsWare() => KeptLines.Compare("purchases.txt", Deals().Select(deal => $"{deal.Name}: {Trade(deal.Do, MakeRich)}"));

    /// <summary>He asks for it all the same, and says yes to whatever he is asked.</summary>
    [Fact]
    public void AnEmptyPurseBuysNothingAndOwesNothing() => Assert.All(
        Deals().Where(deal => !Free.Contains(deal.Name)),
        deal => Assert.Equal($"{deal.Name}: ", $"{deal.Name}: {Trade(deal.Do, MakePoor)}"));

    /// <summary>Nobody says yes to a price, only to hear that he can't pay it.</summary>
    [Fact]
    public void AnEmptyPurseIsAskedForNothing()
    {
        // Collects questions over all deals, so one question in any of them is enough to fail. The
        // free deals are included here as well.
        List<string> asked = [];
        foreach (var (_, deal) in Deals())
            Trade(deal, AskThePoor);

        Assert.Empty(asked);

        void AskThePoor(Wayfarer road)
        {
            MakePoor(road);
            // The answer is replaced during the preparation, after the new journey has been
            // listened to, so only questions of the deal itself and of the dialogue after it are
            // collected. It still says yes, so a deal that asks also runs on.
            road.Player.Agree = question =>
            {
                asked.Add(question);
                return true;
            };
        }
    }

    /// <summary>The jade that a line begins with may buy some rest, and no life without work.</summary>
    [Fact]
    public void WhoeverHasJadeStillWorks()
    {
        var life = TestWorld.NewLife();
        var silver = life.Catalogues.DailyGoods.Single(good => good.Stock == Stock.Silver);
        var day = life.Catalogues.Events.RowOf("work.copy-a-book")!.Pays[RewardKind.Silver];

        // Turns jade into packs first and then into silver: in whole numbers, 100 jade at 30 for
        // 50 silver gives 3 * 50 = 150. The result has to be worth between 5 and 12 days of
        // copying books.
        Assert.InRange(life.Progress.Stocks.Jade / silver.Price * silver.Amount, 5 * day, 12 * day);
    }

    /// <summary>What is more and what is less after it.</summary>
    private static string Trade(Action<Wayfarer> deal, Action<Wayfarer> prepare)
    {
        // Every deal gets a journey of its own, so none can pay with what another one brought.
        // What is waiting to be said at the start is heard first and doesn't mix with the deal.
        var road = Wayfarer.New();
        road.Listen();
        // Puts a book into the pack for the deal that reads one; without it that deal would find
        // no first book. The wound below gives a deal that heals something to heal.
        road.Life.Hero.Inventory.AddById(road.Life.Catalogues.Items, "book.flat-note");
        road.Game.Team.Members[1].Wound(50);
        prepare(road);
        // Counts only after the preparation, and once more when the dialogue after the deal has
        // been heard, so that what happens in the talk is counted too.
        var before = Count(road);
        deal(road);
        road.Player.Listen(road.Life.Dialogue);

        var after = Count(road);
        // Takes the names from both counts, since a thing may be in only one of them. A jar that
        // is new goes from 0 to 1 and gives +1; a book that is gone counts as 0 afterwards and
        // gives -1. What hasn't changed is dropped.
        var changes = after.Keys.Union(before.Keys).Select(what => (Key: what, Change: after.GetValueOrDefault(what) - before.GetValueOrDefault(what))).Where(now => now.Change != 0);
        // Numbers are written with their sign, as in "Amber -5". For the attributes only the name
        // is written, because a size that chance decides would differ from the kept list.
        return string.Join(", ", changes.Select(change => Attributes.Contains(change.Key) ? $"more {change.Key}" : $"{change.Key} {change.Change:+0;-0}"));
    }

    private static void MakeRich(Wayfarer road)
    {
        var progress = road.Life.Progress;
        // Brings each stock to exactly 100,000 by adding the difference, past the cap of the
        // stores where needed.
        foreach (var stock in Enum.GetValues<Stock>())
            progress.Stocks.Add(stock, 100_000 - progress.Stocks[stock], ignoreCap: true);

        // Adds those parts of the recipe that are items. Parts without an item id can't be put
        // into the bags and are left out.
        foreach (var part in Jar(road.Life).Recipe.Where(part => part.ItemId is not null))
            road.Life.Hero.Inventory.AddById(road.Life.Catalogues.Items, part.ItemId!, part.Count);

        progress.Lineage.Wisdom = 500;
        road.Game.Progress.AddCoins(1000);
        road.Game.Progress.AddCycle();
        road.Game.Team.AddMoney(10_000);
        road.Game.Team.AddTrainingPoints(1000);
        // Sets morale to 20 by adding the difference, whatever it was before.
        road.Game.Team.AddMorale(20 - road.Game.Team.Morale);
    }

    /// <summary>
    /// Brings the stocks, wisdom, coins, money, provisions and training points to 0 by taking away
    /// exactly what is there. Items stay: the book from Trade is still in the pack, so reading it
    /// can fail only for want of the price.
    /// </summary>
    private static void MakePoor(Wayfarer road)
    {
        var progress = road.Life.Progress;
        foreach (var stock in Enum.GetValues<Stock>())
            progress.Stocks.Add(stock, -progress.Stocks[stock]);

        progress.Lineage.Wisdom = 0;
        road.Game.Progress.AddCoins(-road.Game.Progress.Coins);
        road.Game.Team.AddMoney(-road.Game.Team.Money);
        road.Game.Team.AddProvisions(-road.Game.Team.Provisions);
        road.Game.Team.AddTrainingPoints(-road.Game.Team.TrainingPoints);
    }

    /// <summary>
    /// The names are more than labels: they begin the lines of purchases.txt, and the array of free
    /// deals picks by them. The actions run only when Trade calls them with a prepared journey, so
    /// nothing is bought while the list is made.
    /// </summary>
    private static IEnumerable<(string Name, Action<Wayfarer> Do)> Deals()
    {
        yield return ("skills of another hall", road => new FactionRanking(road.Life).Open(Other, FactionArchive.Skills, () => { }));
        yield return ("members of another hall", road => new FactionRanking(road.Life).Open(Other, FactionArchive.Members, () => { }));
        yield return ("wisdom of the family", road => new FamilyWisdom(road.Life).TakeIn());
        yield return ("pages for a lot", road => road.Life.Duels.DrawPages());
        yield return ("strength of another", road => road.Life.Factions.AbsorbUnit(road.Life.Factions.MembersOf(Other)[^1]));
        yield return ("coppers for waiting", road => road.Game.Rewards.AskForCoppers());
        yield return ("provisions for waiting", road => road.Game.Rewards.AskForProvisions());
        // Goods, parcels and stores are taken from their own lists, so a new daily good or parcel
        // becomes a deal, and with it a line, without a change here.
        foreach (var good in TestWorld.Catalogues.DailyGoods)
            yield return (good.Id, road => new DailyShopCounter(road.Life, TestWorld.Host(road.Player)).Buy(good));
        foreach (var parcel in CoinExchange.Parcels)
            yield return (parcel.Id, road => new CoinExchange(road.Game).Buy(parcel, () => { }));
        foreach (var store in (Stock[])[Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs, Stock.Lore])
            yield return ($"store for {store}", road => new Estate(road.Life).Raise(store));
        yield return ("a jar from the own kitchen", road => new Workshop(road.Life).Make(Jar(road.Life)));
        yield return ("a jar from another hall", road => new HallExchange(road.Life, Other).Take(Jar(road.Life)));
        // Takes the first skill book in the pack, which is there because Trade has added one.
        yield return ("a book read to pieces", road => new HeroPack(road.Life).Learn(road.Life.Hero.Inventory.SkillBooks.OfType<SkillBook>().First()));
        yield return ("room for another piece of gear", road => new GearBench(road.Life).BuyRoom());
        yield return ("other talents for a month", road => new TalentDraw(road.Life).Redraw(() => { }));
        yield return ("a shelf filled again", road => new DailyShopCounter(road.Life, TestWorld.Host(road.Player)).Restock(TestWorld.Catalogues.DailyGoods[0]));
        yield return ("a long walk", road => road.Game.AskToTravel(road.Game.Stops[5]));
        yield return ("a skill taken further", road => new HeroSkills(road.Life).Raise(road.Life.Hero.Learned.SelectMany(skills => skills).First()));
        // One anvil is asked for its pieces and another begins the work. Both stand on the same
        // game, so the piece belongs to the party that is counted.
        yield return ("a weapon on the anvil", road => new Anvil(road.Game).Begin(new Anvil(road.Game).Pieces.First()));
        yield return ("an hour of practice on the road", road => new PartyTraining(road.Game).Train(road.Game.Team.Members[1], PartyExercise.HitPoints));
        yield return ("beds at an inn", Sleep);
        // Index pairs each name with its position, and the position is the answer given in Lose: 0
        // for herbs, 1 for three days in bed. The order of the names must follow the order of the
        // choices.
        foreach (var (answer, name) in new[] { "herbs", "three days in bed" }.Index())
            yield return ($"a lost fight, {name}", road => Lose(road, answer));
    }

    /// <summary>
    /// The recipe that MakeRich fills the bags for and the jar that is made or exchanged both come
    /// from here, so the parts fit the product.
    /// </summary>
    private static Item Jar(Playthrough life) => life.Catalogues.Items.Find("item.jar-of-pickled-plums")!;

    /// <summary>
    /// The choices have to be set before Listen, which goes through the talk that the inn has
    /// begun.
    /// </summary>
    private static void Sleep(Wayfarer road)
    {
        new Inn().Run(road.Game.Journey.Here, 1);
        road.Player.WillChoose(1, 0);
        road.Listen();
    }

    private static void Lose(Wayfarer road, int answer)
    {
        // Settle has to come before Tell, and the answer before the question is put. The check at
        // the end runs with a full and with an empty purse: either way no lost fight may stay
        // open.
        new DefeatCost(road.Life).Settle(DefeatKind.Healing, 50);
        road.Player.WillChoose(answer);
        new DefeatCost(road.Life).Tell();
        Assert.Null(road.Life.Progress.LostFight);
    }

    /// <summary>
    /// Gives every amount a name, and that name is what the lines of the trades show. Whatever
    /// isn't counted here can change without any test in this class seeing it. All amounts share
    /// one dictionary, so a new name must not be the name of an item.
    /// </summary>
    private static Dictionary<string, int> Count(Wayfarer road)
    {
        var (life, team) = (road.Life, road.Game.Team);
        var counts = new Dictionary<string, int>();
        foreach (var stock in Enum.GetValues<Stock>())
            (counts[$"{stock}"], counts[$"store of {stock}"]) = (life.Progress.Stocks[stock], life.Progress.Stocks.StoreLevel(stock));

        // The same thing in the hero's bags and on the cart gets two names, so moving it from one
        // to the other shows as a loss and a gain.
        CountThings(life.Hero.Inventory, "");
        CountThings(team.Inventory, " on the cart");
        var hero = life.Hero;
        (counts["level"], counts["learnt"], counts["wisdom"]) = (hero.Level, hero.LearnedCount, life.Progress.Lineage.Wisdom);
        (counts["hit points"], counts["attack"], counts["defence"], counts["agility"], counts["spirit"]) =
            (hero.Core.MaxHp, hero.Core.Attack, hero.Core.Defence, hero.Core.Agility, hero.Core.Spirit);
        (counts["coppers"], counts["provisions"], counts["morale"], counts["lessons"]) = (team.Money, team.Provisions, team.Morale, team.TrainingPoints);
        (counts["coins"], counts["tickets"]) = (road.Game.Progress.Coins, road.Game.Trip.Tickets);
        counts["levels of skills"] = hero.Learned.Sum(skills => skills.Sum(skill => skill.Level));
        counts["room for gear"] = life.Progress.Gear.Capacity;
        // Counts what is missing and not what is there, so healing gives a minus.
        counts["missing hit points"] = team.Members.Sum(unit => unit.MaxHp - unit.Hp);
        counts["gear"] = life.Progress.Gear.Pieces.Count;
        // Each hall adds 0, 1 or 2, one for its skills and one for its members, so opening either
        // archive shows as +1.
        counts["archives"] = life.Progress.Standings.Sum(standing => (standing.SkillsUnlocked ? 1 : 0) + (standing.MembersUnlocked ? 1 : 0));
        counts["ticks"] = life.Progress.Calendar.TicksElapsed;
        return counts;

        // Which book it is, chance decides.
        void CountThings(Inventory bags, string where)
        {
            // Goes through all five lists of an inventory. Things with the same name are added up,
            // so two stacks of 2 and 3 give 5.
            foreach (var thing in bags.Bag.Concat(bags.Store).Concat(bags.Materials).Concat(bags.SkillBooks).Concat(bags.Consumables))
            {
                var name = (thing is SkillBook ? "books and pages" : thing.Name) + where;
                counts[name] = counts.GetValueOrDefault(name) + thing.Count;
            }
        }
    }
}
