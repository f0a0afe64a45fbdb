/*
 * A town lays out its three days once, in the constructor. Each day joins its own few meetings
 * with the work and the shops that the days have in common, and goes to AddDay, which may add
 * rain, adds the bench and makes a stage of it. An entry that stands there several times weighs
 * more. The static events serve all towns, while the shops are made for each stop.
 */
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>A town: everything is for sale, and somebody always knows a cousin.</summary>
internal sealed class TownEncounter : RoadsideEncounter
{
    /// <summary>
    /// Rolled for each day on its own: 0 to 4 out of ten bring rain, so about half the days.
    /// </summary>
    private const int ChanceOfRain = 5;

    public static readonly Toll Boys = new(RoadTexts.BoysLabel, RoadTexts.BoysOpening, RoadTexts.BoysThanks, 20, "unit.lookout", "unit.ditch-knight", RoadTexts.BoyAlone);
    private static readonly Toll Guild = new(RoadTexts.GuildLabel, RoadTexts.GuildOpening, RoadTexts.GuildThanks, 60, "unit.ditch-duke", "unit.lookout");
    private static readonly Brawl Brawl = new();
    private static readonly Smithy Smithy = new();

    private static readonly TwoWays Favour = new(RoadTexts.FavourLabel, RoadTexts.FavourOpening,
        new(RoadTexts.FavourCarry, RoadTexts.FavourCarried, Provisions: 3),
        new(RoadTexts.FavourKeep, RoadTexts.FavourKept, Morale: -3, Item: "item.seed-cake"));

    /// <summary>
    /// Smithy has to stand above this array, since static fields are filled in the order of the
    /// text; below it, the array would hold null.
    /// </summary>
    private static readonly RoadEvent[] Work =
    [
        new TwoWays(RoadTexts.JobLabel, RoadTexts.JobOpening,
            new(RoadTexts.JobSweep, RoadTexts.JobSwept, Coppers: 20, Morale: 3),
            new(RoadTexts.JobDucks, RoadTexts.JobDucksMoved, Coppers: 80, Morale: -5)),
        new Pawnbroker(),
        new Inn(),
        new TamBargain(),
        new TwoWays(RoadTexts.LetterLabel, RoadTexts.LetterOpening,
            new(RoadTexts.LetterBring, RoadTexts.LetterBrought, Provisions: 5, Morale: 2),
            new(RoadTexts.LetterSell, RoadTexts.LetterSold, Coppers: 70, Morale: -4)),
        new SellLoot(),
        new Wager(),
        new StreetTip(),
        new StreetMarket(),
        new CoveredMarket(),
        Windfall,
        Smithy,
    ];

    public TownEncounter(PartyJourney game, RouteStop stop)
        : base(game, stop)
    {
        // ShopTiers needs at least three entries, and its order is not that of the counters here.
        RoadEvent[] shops =
        [
            new Counter(RoadTexts.ShopThrownLabel, "unit.miller-dust", RoadTexts.ShopOpening, OfferKind.ThrownWares, stop.ShopTiers[1]),
            new Counter(RoadTexts.ShopMarketLabel, "unit.apothecary-jug", RoadTexts.ShopOpening, OfferKind.Market, stop.ShopTiers[0]),
            new Counter(RoadTexts.ShopWeaponsLabel, "unit.smith-tongs", RoadTexts.ShopOpening, OfferKind.Weapons, stop.ShopTiers[2]),
        ];
        // The number is how many an entry counts, not its weight: the third day has three guild
        // entries, one of 2 and two of 3.
        RoadOption[][] days =
        [
            [new(Boys), new(Favour)],
            [new(Boys, 2), new(Guild, 2), new(Brawl), new(Favour), new(Guild, 3)],
            [new(Guild, 2), .. Times(2, Guild, 3)],
        ];
        foreach (var day in days)
        {
            // Work holds one smithy already, so a smithy town has three among its entries.
            AddDay(
                ChanceOfRain,
                [.. day, .. Work.Concat(shops).Select(something => new RoadOption(something)), .. Times(stop.IsSmithy ? 2 : 0, Smithy)]);
        }
    }

    public override int Tier => Stop.IsCity ? 3 : 1;
}
