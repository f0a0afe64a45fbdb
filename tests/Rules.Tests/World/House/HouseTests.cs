/*
 * Checks what a house can buy, build, brew and learn: stores, estate, workshop, hall lessons,
 * counters, exchange and daily stall. The tests work on one life: they set its stocks, bag or
 * level, call a feature object built on it, then read the same stocks and bag again. The feature
 * objects write their results into that life, so a second one built on it sees what the first has
 * done. xUnit makes a new instance of the class for each test case, so the constructor hands out
 * an untouched life and nothing leaks between cases.
 */
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class HouseTests
{
    /// <summary>
    /// Answers the questions put to the hero and keeps in Read what was shown to him. It goes into
    /// the host before the life is built, and tests change its answers later.
    /// </summary>
    private readonly ScriptedPlayer player = new();
    private readonly Playthrough life;

    public HouseTests() => life = TestWorld.Peopled(host: TestWorld.Host(player));

    private Stocks Stocks => life.Progress.Stocks;

    [Theory]
    [InlineData(Stock.Grain, 0, 500)]
    [InlineData(Stock.Grain, 2, 1900)]
    [InlineData(Stock.Iron, 0, 1500)]
    [InlineData(Stock.Lore, 1, 1100)]
    [InlineData(Stock.Lore, 2, 1300)]
    public void StoresCostMoreTheLargerTheyAre(Stock store, int level, int cost)
    {
        // Restore takes the amount first and the level second. The cost follows from the level:
        // grain asks 500 at level 0 and 1900 at level 2, while iron starts at 1500.
        Stocks.Restore(store, 0, level);

        Assert.Equal(cost, new Estate(life).Cost(store));
    }

    [Fact]
    public void TheHouseIsBuiltFromAllFourGoodsOrNotAtAll()
    {
        // Lore stands at level 1 here, which costs 1100 of each of the four goods. Fill gives
        // exactly that, and one herb less must stop the whole purchase.
        Fill(1100);
        Stocks.Add(Stock.Herbs, -1);
        new Estate(life).Raise(Stock.Lore);
        // The grain is still whole, so the goods have to be checked together before the first is
        // taken.
        Assert.Equal((1, 1100), (Stocks.EstateLevel, Stocks.Grain));

        Stocks.Add(Stock.Herbs, 1);
        new Estate(life).Raise(Stock.Lore);
        // With the herb back the same piles are just enough: the level rises from 1 to 2 and
        // nothing is left over.
        Assert.Equal((2, 0, 0), (Stocks.EstateLevel, Stocks.Grain, Stocks.Herbs));
    }

    [Theory]
    [InlineData(25)]
    [InlineData(120)]
    public void TrainedMembersAreWorthMoreThanJuniorsAndLessThanTheHero(int level)
    {
        var hall = TestWorld.NewLife();
        hall.Hero.LevelUpTo(level);
        var companions = new Companions(hall);
        // InRange includes its bounds, so the + 1 and - 1 make the order strict: juniors below
        // seniors, seniors below the hero.
        Assert.InRange(companions.PowerOfSeniors, companions.PowerOfJuniors + 1, hall.Hero.Power - 1);
    }

    [Fact]
    public void WhoHoldsNothingIsOfferedNoTalentForHoldingOnToIt()
    {
        // The faction has to exist before the hero can be moved into it.
        life.Factions.EnsureFaction(FactionIds.Outcasts);
        life.Factions.TransferMember(life.Hero, FactionIds.Outcasts);
        // The query is lazy: nothing runs until the assertion walks through it. The calendar is
        // then set for a month just before that month's draw is built, so 100 different months are
        // tried.
        var offers = Enumerable.Range(0, 100).SelectMany(month =>
        {
            life.Progress.Calendar.TicksElapsed = month * GameConstants.TicksPerMonth;
            return new TalentDraw(life).Offers;
        });

        Assert.DoesNotContain(offers, kind => kind is BonusKind.SafePlaces or BonusKind.HoldChance);
    }

    [Fact]
    public void TheWorkshopTakesNothingUntilEverythingIsThere()
    {
        var workshop = new Workshop(life);
        var jar = workshop.Kitchen.Goods.First(good => good.Id == "item.jar-of-pickled-plums");
        // All four goods are plentiful, but the apples that the recipe also asks for are missing.
        Fill(5000);

        workshop.Make(jar);
        Assert.Equal(5000, Stocks.Silver);

        life.Hero.Inventory.AddById(life.Catalogues.Items, "item.barleydown-apples", 12);
        workshop.Make(jar);
        // One jar takes 2000 silver, 300 herbs and all 12 apples. Find returns null once the last
        // of an item is gone.
        Assert.Equal((3000, 4700), (Stocks.Silver, Stocks.Herbs));
        Assert.NotNull(life.Hero.Inventory.Find(jar.Id));
        Assert.Null(life.Hero.Inventory.Find("item.barleydown-apples"));
    }

    /// <summary>
    /// The new weapon is drawn when it beats the one in hand, as the mason's maul does the fence
    /// maul. The weaker one changes nothing, the bow isn't given up for a maul, and whoever fights
    /// with bare hands goes on doing so.
    /// </summary>
    [Theory]
    [InlineData("item.fence-maul", "item.fence-maul", "item.masons-maul", "item.masons-maul")]
    [InlineData("item.masons-maul", "item.masons-maul", "item.fence-maul", "item.masons-maul")]
    [InlineData("item.hedge-bow", "item.hedge-bow", "item.masons-maul", "item.hedge-bow")]
    [InlineData("item.fence-maul", ItemIds.BareHand, "item.masons-maul", ItemIds.BareHand)]
    public void WhatBeatsTheWeaponInHandTakesItsPlace(string own, string inHand, string bought, string drawn)
    {
        // An empty bag leaves the hero's own weapon and the bought one as the two that matter.
        life.Hero.Inventory.Bag.Clear();
        life.Hero.Inventory.AddById(life.Catalogues.Items, own);
        life.Progress.Means.WeaponInHand = inHand;
        life.Receive(bought);
        Assert.Equal(drawn, life.Progress.Means.WeaponInHand);
    }

    /// <summary>His bag is full, and the new one is put away at home.</summary>
    [Fact]
    public void WhoeverHasNoRoomForABetterWeaponDrawsHisOwn()
    {
        life.Hero.Inventory.Bag.Clear();
        // The last Prepend comes first, so the bag holds the fence maul, the mason's maul and then
        // BagLimit - 2 other weapons, which fills it exactly. Mauls are kept out of the filling,
        // so that these two are the sole mauls in it.
        foreach (var id in life.Catalogues.Items.Weapons.Where(weapon => weapon.Kind != ItemKind.Maul).Select(weapon => weapon.Id).Take(GameConstants.BagLimit - 2).Prepend("item.masons-maul").Prepend("item.fence-maul"))
            life.Hero.Inventory.AddById(life.Catalogues.Items, id);

        life.Progress.Means.WeaponInHand = "item.masons-maul";
        life.Receive(life.Catalogues.Items.Weapons.OfType<Weapon>().Where(weapon => weapon.Kind == ItemKind.Maul).MaxBy(weapon => weapon.AttackBonus)!.Id);
        // InHand gives the weapon that is really used. The fence maul lies before the mason's
        // maul, so falling back on the first maul in the bag would fail here.
        Assert.Equal("item.masons-maul", new HeroSkills(life).InHand!.Id);
    }

    [Fact]
    public void TheWorkshopHasSixShelvesOfWeaponsOneOfArmourAndAKitchen()
    {
        var workshop = new Workshop(life);

        // The six shelves of weapons hold 6 goods each and the seventh, with the armour, holds 9.
        // The kitchen is counted by itself because it isn't among the Shelves.
        Assert.Equal([6, 6, 6, 6, 6, 6, 9], workshop.Shelves.Select(shelf => shelf.Goods.Count));
        Assert.Equal(19, workshop.Kitchen.Goods.Count);
        // A part without an ItemId is paid from the stocks and passes at once. An item needs a
        // source on the map or a recipe of its own; otherwise what is made from it could never be
        // made.
        Assert.All(workshop.Shelves.Append(workshop.Kitchen).SelectMany(shelf => shelf.Goods).SelectMany(good => good.Recipe), part =>
            Assert.True(
                part.ItemId is not { } id || life.Map.SourcesOf(id).Count > 0 || life.Catalogues.Items.Find(id)!.Recipe.Count > 0,
                $"{life.NameOf(part)} is nowhere to be found"));
    }

    [Fact]
    public void TheHallTeachesForMeritToWhoIsOldEnoughAndHasRoom()
    {
        var lessons = new HallLessons(life, 1);
        var offer = lessons.Offers[0];
        // Level and room are provided first, so that the missing merit is the one thing left to
        // stop the first attempt.
        life.Hero.Level = offer.RequiredLevel;
        life.Hero.ClearSkills();

        lessons.Learn(offer);
        Assert.False(life.Hero.Knows(offer.Skill.Id));

        // Whoever presses once more has learnt it already, and pays nothing.
        Stocks.Add(Stock.Merit, 2 * offer.Cost);
        lessons.Learn(offer);
        lessons.Learn(offer);
        Assert.True(life.Hero.Knows(offer.Skill.Id));
        // Twice the cost was given and one cost is left, so the second press took nothing.
        Assert.Equal(offer.Cost, Stocks.Merit);
        Assert.DoesNotContain(lessons.Offers, left => left.Skill.Id == offer.Skill.Id);
    }

    /// <summary>Small change goes without a word; what takes much, or would lie about unused, is asked about once.</summary>
    [Fact]
    public void NothingDearIsSpentByASlip()
    {
        // He says no to whatever he is asked. The count of lines in Read therefore shows whether a
        // question came up, and a purchase that still goes through came without one.
        player.Agree = _ => false;
        var (bags, lessons) = (life.Hero.Inventory, new HallLessons(life, 1));
        life.Hero.Level = GameConstants.MaxLevel;
        life.Hero.ClearSkills();
        bags.Clear();
        // Styles above Palm need a weapon, and the bag has just been emptied.
        var move = lessons.Offers.First(offer => offer.Skill.Category == SkillCategory.Move && offer.Skill.Style > FightingStyle.Palm);

        // Without its weapon it would never get its turn.
        Stocks.Add(Stock.Merit, 100_000);
        lessons.Learn(move);
        // Merit is plentiful, so this first question is about the missing weapon.
        Assert.Equal((0, 1), (life.Hero.LearnedCount, player.Read.Count));

        // Weapon kinds and fighting styles share their numbers, which is why the two enums can be
        // compared as integers.
        bags.AddById(life.Catalogues.Items, life.Catalogues.Items.Weapons.First(item => (int)item.Kind == (int)move.Skill.Style).Id);
        // Adds the difference, which is negative here, and so leaves exactly twice the cost. The
        // lesson would now take half of all his merit, and that is asked about.
        Stocks.Add(Stock.Merit, (2 * move.Cost) - Stocks.Merit);
        lessons.Learn(move);
        Assert.Equal((0, 2), (life.Hero.LearnedCount, player.Read.Count));

        Stocks.Add(Stock.Merit, 100_000);
        lessons.Learn(move);
        // Beside 100,000 more merit the same price is small change: he learns the move and the
        // number of questions stays at 2.
        Assert.Equal((1, 2), (life.Hero.LearnedCount, player.Read.Count));

        // A jar too many could be opened by nobody but the heir.
        Fill(100_000);
        var jar = new Workshop(life).Kitchen.Goods.First(good => good.Id == "item.jar-of-pickled-plums");
        // Enough for two jars at 12 apples each, so the second isn't held up by its ingredients.
        bags.AddById(life.Catalogues.Items, "item.barleydown-apples", 24);
        // There is room for one more elixir. The first jar is made without a word; the second
        // would go beyond the limit, is asked about and refused, which leaves one jar and three
        // questions.
        life.Hero.ElixirsTaken = life.Hero.ElixirLimit - 1;
        new Workshop(life).Make(jar);
        new Workshop(life).Make(jar);
        Assert.Equal((1, 3), (bags.Find(jar.Id)!.Count, player.Read.Count));
    }

    [Theory]
    [InlineData(ShopCounter.Weapons, "item.nails", Stock.Silver, 1)]
    [InlineData(ShopCounter.Dear, "item.safe-conduct", Stock.Silver, 2)]
    [InlineData(ShopCounter.Materials, "item.snowsill-wool", Stock.Iron, 1)]
    public void ACounterSellsWholePacketsAndNothingOnCredit(ShopCounter kind, string item, Stock currency, int factor)
    {
        // He asks for two packets whenever a quantity is wanted.
        player.Quantity = _ => 2;
        var counter = new TownCounter(life, life.Catalogues.Places.Find("town.hayloft")!, kind);
        var good = counter.Goods.First(good => good.ItemId == item);
        // Two packets, times the counter's factor, times the pieces in a packet, times the price
        // of a piece. The factor is 2 at the dear counter and 1 at the others.
        var price = 2 * factor * good.Count * life.Catalogues.Items.Find(item)!.Price;

        // One short of the price of a single packet, so he can't be sold a smaller number either.
        Fill((price / 2) - 1);
        counter.Buy(good);
        Assert.Null(life.Hero.Inventory.Find(item));

        Fill(price);
        counter.Buy(good);
        // Fill gave exactly the price, so the currency ends at 0. Wool is paid for in iron, the
        // other two in silver.
        Assert.Equal((2 * good.Count, 0), (life.Hero.Inventory.Find(item)!.Count, Stocks[currency]));
    }

    [Theory]
    [InlineData(FactionIds.CopperToll, 1)]
    [InlineData(FactionIds.SaffronHive, 3)]
    public void AHallSellsItsReadingsForSlips(string faction, int factor)
    {
        var shelf = new BookShelf(life, faction);
        var book = shelf.Books[^1];
        // Prices come in steps of 20 slips in the first hall and of 60 in the second.
        Assert.Equal(0, shelf.PriceOf(book).Count % (20 * factor));

        // One slip more than the price keeps the stack alive, since Find would return null for a
        // stack that is used up.
        life.Hero.Inventory.AddById(life.Catalogues.Items, ItemIds.ReadingSlip, shelf.PriceOf(book).Count + 1);
        shelf.Buy(book);

        Assert.NotNull(life.Hero.Inventory.Find(book.Id));
        Assert.Equal(1, life.Hero.Inventory.Find(ItemIds.ReadingSlip)!.Count);
    }

    [Theory]
    [InlineData(FactionIds.CopperToll, 0, 0.5f)]
    [InlineData(FactionIds.SaffronHive, 1000, 1f)]
    [InlineData(FactionIds.SaffronHive, 100, 1.9f)]
    public void AHallMakesThingsForHalfThePriceForItsOwnAndByRegardForOthers(string faction, int relation, float share)
    {
        // The share follows the regard: a good priced 1000 costs 500 in the first case, 1000 at a
        // relation of 1000 and 1900 at a relation of 100.
        life.Progress.Standings[faction].Relation = relation;
        var exchange = new HallExchange(life, faction);
        var good = exchange.Kitchen[0];
        // Silver is the first part of the cost, and the cast drops fractions of a coin.
        Assert.Equal(new Portion(Stock.Silver, (int)(good.Price * share)), exchange.CostOf(good).First());

        // Gives him the whole cost, including any parts besides the silver.
        foreach (var part in exchange.CostOf(good))
            life.Give(part);

        exchange.Take(good);
        Assert.NotNull(life.Hero.Inventory.Find(good.Id));
        // Having taken the good, he is refused another.
        Assert.NotNull(exchange.Refusal(good));
    }

    [Fact]
    public void TheStallSellsOutAndLotsFillItAgain()
    {
        // The host is kept in a variable because the test moves its clock later on.
        var host = TestWorld.Host(player);
        var stall = new DailyShopCounter(life, host);
        var cart = stall.Goods.First(good => good.Id == "daily.full-cart");
        stall.Open();
        Stocks.Add(Stock.Jade, 2 * cart.Price);
        Stocks.Add(Stock.Lots, cart.Restock);

        stall.Buy(cart);
        stall.Buy(cart);
        // There was jade for two carts but just one in stock: the second purchase brings no iron.
        Assert.Equal((0, 50000), (stall.Left(cart), Stocks.Iron));

        stall.Restock(cart);
        // One full price in jade is left. So the sold-out stall charged nothing, and restocking is
        // paid in lots alone.
        Assert.Equal((1, 0, cart.Price), (stall.Left(cart), Stocks.Lots, Stocks.Jade));

        stall.Buy(cart);
        // Opening again at the same hour must not fill the stall; 86,400 seconds later it does.
        stall.Open();
        Assert.Equal(0, stall.Left(cart));
        host.Clock.Set(host.Clock.Now + (24 * 60 * 60));
        stall.Open();
        Assert.Equal(1, stall.Left(cart));
    }

    [Fact]
    public void AFullRackRefusesGearAndKeepsTheJade()
    {
        var stall = new DailyShopCounter(life, TestWorld.Host(player));
        Stocks.Add(Stock.Jade, 1000);
        // No room for gear at all, so the purchase has to be refused before the jade is taken.
        life.Progress.Gear.Capacity = 0;

        foreach (var good in stall.Goods.Where(good => good.Id == "daily.famous-gear"))
            stall.Buy(good);

        Assert.Equal(1000, Stocks.Jade);
    }

    /// <summary>Whichever book comes out of the parcel, there is something in it that he doesn't know.</summary>
    [Fact]
    public void NobodyPaysJadeForABookThatHeKnowsByHeart()
    {
        var stall = new DailyShopCounter(life, TestWorld.Host(player));
        var great = life.Catalogues.Skills.Rows.Where(row => row.IsListed && row.Category != SkillCategory.Learning && row.Grade >= 5.5f).ToList();
        // He learns all the great skills but the first, so great[0] is the one left that a book
        // could still teach him.
        foreach (var row in great.Skip(1))
            life.Hero.LearnSkill(life.Catalogues.Skills.MakeSkill(row.Id));

        Stocks.Add(Stock.Jade, 10_000);
        foreach (var good in stall.Goods.Where(good => good.Id is "daily.chained-book" or "book.everybody-sit-down"))
            stall.Buy(good);

        // One book in the bag from all these purchases, and it is the one about the skill he
        // lacks.
        Assert.Equal(SkillBook.BookOf(great[0].TextId), Assert.Single(life.Hero.Inventory.SkillBooks).Id);
    }

    /// <summary>
    /// Sets the four building goods to this amount, whatever was there before, and puts their
    /// stores back to level 0. Lore, merit, jade and lots stay as they are.
    /// </summary>
    private void Fill(int amount)
    {
        foreach (var stock in (Stock[])[Stock.Grain, Stock.Silver, Stock.Iron, Stock.Herbs])
            Stocks.Restore(stock, amount, 0);
    }
}
