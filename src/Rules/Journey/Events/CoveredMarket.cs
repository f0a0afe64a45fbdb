/*
 * Sells one of four goods for coppers, with an entrance fee on top that is charged once, however
 * many are bought.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Good things under a roof. The roof costs extra.</summary>
internal sealed class CoveredMarket() : RoadEvent(RoadTexts.MarketLabel)
{
    private static readonly (string Item, int Price)[] Stalls =
        [("item.bark-tea", 25), ("item.plum-spirit", 30), ("item.smoke-eggs", 35), ("item.black-root-tea", 70)];

    public override void Run(Encounter at, int count)
    {
        var fee = at.Stop.IsCity ? 60 : 40;
        at.Say("unit.weaver-knot", string.Format(RoadTexts.MarketOpening, fee));
        at.OfferUntil(
            [JourneyTexts.Leave, .. Stalls.Select(stall => string.Format(RoadTexts.BuyFor, at.Game.NameOf(stall.Item), stall.Price))],
            answer =>
            {
                if (answer == 0)
                    return true;

                // Nobody is let in who could only look.
                var (item, price) = Stalls[answer - 1];
                // The fee and one piece must be affordable: bark tea in a city takes 60 + 25 = 85
                // coppers. Otherwise the choice stays open and nothing is paid.
                if (at.Game.Realm.Refuses(at.Game.MissingCoppers(fee + price)))
                    return false;

                at.Team.AddMoney(-fee);
                // Not at.Sell, which resumes the talk itself; here the returned true already does
                // that.
                at.Game.Sell(item, price);
                return true;
            });
    }
}
