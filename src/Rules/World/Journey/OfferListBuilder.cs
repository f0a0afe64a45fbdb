using Mistvale.Items;

namespace Mistvale.World;

/// <summary>Lays out goods for the travelling party and has them shown.</summary>
public sealed class OfferListBuilder(Realm realm)
{
    private const int GiftsThatAreEnough = 24;

    private PartyGoods Goods => realm.Catalogues.PartyGoods;

    /// <summary>What was laid out last; it stays when somebody asks for what nobody sells.</summary>
    public IReadOnlyList<string> LastList { get; private set; } = [];

    public void BuildAndPost(OfferKind kind, int tier, string keeper)
    {
        if (Goods.Offers.FirstOrDefault(offer => offer.Kind == kind && offer.Tiers.Contains(tier)) is { } offer)
            LastList = offer.HasGift ? [.. offer.Goods, RandomGift(limited: true)] : offer.Goods;

        realm.Messages.Broadcast(kind == OfferKind.Hall && tier is >= 1 and <= 3 ? new OpenFactionGoods(LastList, keeper) : new OpenGoods(LastList, keeper));
    }

    /// <summary>Any present. The more of the better ones the party carries, the more often only the common one is left.</summary>
    public string RandomGift(bool limited)
    {
        var held = realm.Progress.Party.Team?.Inventory is { } bags ? Goods.Gifts.Skip(1).Sum(id => CountOf(bags, id)) : 0;
        return limited && held >= realm.Random.Next(1, GiftsThatAreEnough + 1) ? Goods.Gifts[0] : realm.Random.Pick(Goods.Gifts)!;
    }

    private static int CountOf(Inventory bags, string id) => bags.Find(id)?.Count ?? 0;
}
