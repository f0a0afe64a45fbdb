using Mistvale.Items;
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>A blanket with goods on it. The prices are made up when it is spread, and what was bought is gone.</summary>
public sealed class RoadStall
{
    private const int GoodsOfMerchant = 12;
    private const int DearestTimes = 4;
    private const int MostOfOne = 20;
    private const int CoppersForBooks = 10;

    private readonly PartyJourney game;
    private readonly List<RoadWare> wares;
    private readonly int mostOfOne;

    private RoadStall(PartyJourney game, IEnumerable<RoadWare> wares, int mostOfOne)
    {
        this.game = game;
        this.wares = [.. wares];
        this.mostOfOne = mostOfOne;
    }

    public IReadOnlyList<RoadWare> Wares => wares;

    /// <summary>A peddler has as many as one likes, at up to twice their price.</summary>
    public static RoadStall OfPeddler(PartyJourney game, IReadOnlyList<string> goods) =>
        new(game, goods.Select(id => game.Realm.Catalogues.Items.Find(id)!).Select(item => new RoadWare(item, (int)((1 + game.Realm.Random.NextFloat()) * WorthOf(item)))), MostOfOne);

    /// <summary>The travelling merchant has one of each, and some twice. He asks whatever comes to mind.</summary>
    public static RoadStall OfMerchant(PartyJourney game)
    {
        var finds = game.Realm.Catalogues.PartyGoods.Finds;
        return new(game, Enumerable.Range(0, GoodsOfMerchant).Select(_ => Draw()), 1);

        RoadWare Draw()
        {
            Item item = game.Realm.Catalogues.Items.Find(game.Realm.Random.Pick(finds)!)!;
            var worth = WorthOf(item);
            return new(item, game.Realm.Random.Next(worth, (worth * DearestTimes) + 1));
        }
    }

    public string? Refusal(RoadWare ware) => game.MissingCoppers(ware.Price);

    /// <summary>Asks how many where there are several.</summary>
    public void Buy(RoadWare ware, Action done)
    {
        if (wares.Contains(ware))
        {
            game.Sell(ware.Item.Id, ware.Price, mostOfOne, () =>
            {
                wares.Remove(ware);
                game.Realm.SaveSoon();
                done();
            }, isOnShow: true);
        }
    }

    /// <summary>Books have no price in the valley; there one pays in lore.</summary>
    private static int WorthOf(Item item) => item is SkillBook book ? book.SalePrice * CoppersForBooks : item.Price;
}
