/*
 * Checks what sellers lay out and which presents a party is offered. OfferListBuilder puts a list
 * together, keeps it in LastList and posts a message that opens it. The constructor gathers both
 * kinds of message in one list, and it subscribes before any builder runs, so none is missed.
 */
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Tests.World;

public sealed class OfferListTests
{
    private readonly Realm realm = TestWorld.Peopled();
    private readonly List<Message> posted = [];

    public OfferListTests()
    {
        realm.Messages.Subscribe<OpenGoods>(posted.Add);
        realm.Messages.Subscribe<OpenFactionGoods>(posted.Add);
    }

    /// <summary>
    /// A list without goods is still posted. An empty hall list goes out as the ordinary message,
    /// which is why the last row expects false.
    /// </summary>
    [Theory]
    [InlineData(OfferKind.Market, 2, 7, false)]
    [InlineData(OfferKind.Roadside, 1, 7, false)]
    [InlineData(OfferKind.Roadside, 2, 0, false)]
    [InlineData(OfferKind.Hall, 3, 5, true)]
    [InlineData(OfferKind.Hall, 4, 0, false)]
    public void EachSellerLaysOutItsGoods(OfferKind kind, int tier, int goods, bool isHall)
    {
        var builder = new OfferListBuilder(realm);
        builder.BuildAndPost(kind, tier, "unit.miller-dust");

        // Single also makes sure that one message was posted and not both kinds.
        Assert.Equal((goods, isHall), (builder.LastList.Count, Assert.Single(posted) is OpenFactionGoods));
    }

    [Fact]
    public void APartyWithManyPresentsIsOfferedTheCommonOne()
    {
        realm.Progress.Party.Team = new Team();
        // The team is new, so these 24 presents are all it carries.
        realm.Progress.Party.Team.Inventory.AddById(realm.Catalogues.Items, realm.Catalogues.PartyGoods.Gifts[1], 24);
        var builder = new OfferListBuilder(realm);

        Assert.Single(Enumerable.Range(0, 50).Select(_ => builder.RandomGift(limited: true)).Distinct());
        // Without the limit all six presents turn up; 200 draws leave ample room for the rarer
        // ones.
        Assert.Equal(6, Enumerable.Range(0, 200).Select(_ => builder.RandomGift(limited: false)).Distinct().Count());
    }
}
