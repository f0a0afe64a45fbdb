/*
 * Runs a market that stays open while the party buys and closes when it strolls on. Strolling
 * leads to one of two dilemmas, put to the same encounter, whose answers weigh goods or money
 * against morale.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Buy something, or walk on and see who drops what.</summary>
internal sealed class StreetMarket() : RoadEvent(RoadTexts.StreetLabel)
{
    /// <summary>
    /// The last stall is the one left out outside a city, so the order matters.
    /// </summary>
    private static readonly (string Item, int Price, int Limit)[] Stalls =
        [("item.nettle-tea", 15, 50), ("item.nails", 20, 20), ("item.burrs", 20, 20), ("item.hornet-jars", 90, 20)];

    /// <summary>
    /// Shared by all markets, like the one below; the encounter comes in only with Put.
    /// </summary>
    private static readonly Dilemma DroppedBasket = new(RoadTexts.BasketOpening,
        new(RoadTexts.BasketReturn, RoadTexts.BasketReturned, Morale: 2, Item: "item.nettle-tea", Items: 2),
        new(RoadTexts.BasketSell, RoadTexts.BasketSold, Coppers: 60, Morale: -3));

    private static readonly Dilemma SleepingGuard = new(RoadTexts.GuardOpening,
        new(RoadTexts.GuardWake, RoadTexts.GuardWoken, Provisions: 5, Morale: 2),
        new(RoadTexts.GuardHelp, RoadTexts.GuardHelped, Morale: -4, Item: "item.nettle-tea", Items: 3));

    public override void Run(Encounter at, int count)
    {
        var stalls = at.Stop.IsCity ? Stalls : Stalls[..3];
        at.Tell(RoadTexts.StreetOpening);
        at.OfferUntil(
            [RoadTexts.StreetStroll, .. stalls.Select(stall => string.Format(RoadTexts.BuyFor, at.Game.NameOf(stall.Item), stall.Price))],
            answer =>
            {
                // Answer 0 is the stroll, so answer 1 is stalls[0].
                if (answer > 0)
                {
                    // Reads the same shortened list the choices were made from, which keeps
                    // numbers and goods in step.
                    at.Sell(stalls[answer - 1].Item, stalls[answer - 1].Price, stalls[answer - 1].Limit);
                    return false;
                }

                (at.Random.Percent() < 51 ? SleepingGuard : DroppedBasket).Put(at);
                // Ends the market's offer, as the dilemma brings a choice of its own.
                return true;
            });
    }
}
