/*
 * Offers one random good for four of a certain currency item, and swaps them if the party accepts
 * and has enough.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Tam Bargain wants what everybody has, and has what nobody wants to carry.</summary>
internal sealed class Barter() : RoadEvent(RoadTexts.BarterLabel)
{
    private const string Trader = "unit.tam-bargain";
    private const int Price = 4;
    private const string Apples = "item.barleydown-apples";
    private const string Resin = "item.hushwood-resin";

    private static readonly (string Good, string Currency)[] Deals =
        [("item.plum-spirit", Apples), ("item.pepper-eggs", Resin), ("item.goose-broth", Apples), ("item.hornet-jars", Resin)];

    public override void Run(Encounter at, int count)
    {
        // Drawn once, before the talk, so that the opening, the payment and the refusal all speak
        // of the same deal.
        var (good, currency) = at.Random.Pick(Deals);
        var bags = at.Team.Inventory;
        at.Say(Trader, string.Format(RoadTexts.BarterOpening, at.Game.NameOf(good), Price, at.Game.NameOf(currency), bags.Find(currency)?.Count ?? 0));
        at.Offer([JourneyTexts.Decline, RoadTexts.BarterAccept], answer =>
        {
            // Remove is check and payment in one: Find, which puts the good into the bags, runs
            // only after it has answered true.
            if (answer == 0)
                at.Say(Trader, RoadTexts.BarterDeclined);
            else if (bags.Remove(currency, Price))
                at.Tell(string.Format(RoadTexts.Found, at.Find(good), 1));
            else
                at.Say(Trader, string.Format(RoadTexts.BarterShort, at.Game.NameOf(currency), Price));
        });
    }
}
