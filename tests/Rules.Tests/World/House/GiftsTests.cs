/*
 * Checks what the hero can offer to somebody and what a gift costs and earns. The tests first set
 * up his jade, bag and rank, then build Gifts for a receiver and read its Offers or Give one of
 * them. The scripted player answers a question about quantity with the most allowed, so giving a
 * stack hands over the whole of it.
 */
using Mistvale.Core;
using Mistvale.Life;
using Mistvale.Player;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.World;

public class GiftsTests
{
    private readonly Playthrough life = TestWorld.Peopled(host: TestWorld.Host(new ScriptedPlayer { Quantity = most => most }));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(19, 0)]
    [InlineData(20, 1)]
    [InlineData(41, 3)]
    [InlineData(5000, 100)]
    public void JadeComesInPursesOfTwenty(int jade, int purses)
    {
        life.Progress.Stocks.Add(Stock.Jade, jade - life.Progress.Stocks.Jade);

        // Jade offers are those without an item. A started purse counts once one is full: 41 jade
        // make 20, 20 and 1, but 19 make none. 5000 would fill 250 purses and stop at 100.
        Assert.Equal(purses, new Gifts(life, Somebody()).Offers.Sum(gift => gift.Item is null ? gift.Count : 0));
    }

    /// <summary>The last purse may hold less, and he owes the rest. Whatever he earns counts against that.</summary>
    [Fact]
    public void WhoeverHasGivenAwayMoreJadeThanHeHasStillEarnsSome()
    {
        var stocks = life.Progress.Stocks;
        stocks.Add(Stock.Jade, 21 - stocks.Jade);
        var gifts = new Gifts(life, Somebody());
        gifts.Give(gifts.Offers[0]);
        // Two purses take 40 from 21 jade, leaving -19; the tuple reads that before Add pays in
        // 200 and returns 181.
        Assert.Equal((-19, 181), (stocks.Jade, stocks.Add(Stock.Jade, 200)));
    }

    [Theory]
    [InlineData(3, 3, 3600)]
    [InlineData(3, 8, 1800)]
    [InlineData(0, 10, 0)]
    [InlineData(0, 12, 1)]
    public void WhoRanksLowerCountsForLess(int heroRank, int receiverRank, int goodwill)
    {
        var receiver = Somebody();
        receiver.Rank = receiverRank;
        life.Hero.Rank = heroRank;
        life.Hero.Inventory.AddById(life.Catalogues.Items, "item.good-carpet");

        var gifts = new Gifts(life, receiver);
        gifts.Give(gifts.Offers[^1]);

        // Five ranks between them halve 3600 to 1800; ten leave nothing, yet the carpet is used up
        // all the same.
        Assert.Equal(goodwill, receiver.Goodwill);
        Assert.Empty(life.Hero.Inventory.Consumables);
    }

    [Fact]
    public void PeopleTakeWhatTheyLikeAndKeepsakes()
    {
        foreach (var item in (string[])["item.kilnback-charcoal", "item.duckford-honey", "item.letter-of-praise"])
            life.Hero.Inventory.AddById(life.Catalogues.Items, item);

        var receiver = life.Units.Create("unit.hubbo");
        // OfType drops the jade purses, whose item is null.
        var liked = new Gifts(life, receiver).Offers.Select(gift => gift.Item).OfType<Mistvale.Items.Item>().ToList();

        Assert.Contains(liked, item => item.Id == "item.letter-of-praise");
        Assert.All(liked, item => Assert.True(item.Category == Mistvale.Items.ItemCategory.Keepsake || receiver.GiftTaste!.Likes.Contains(item.Category)));
    }

    private Unit Somebody()
    {
        var unit = life.Units.Create("unit.borrack");
        unit.Gender = life.Hero.Gender;
        return unit;
    }
}
