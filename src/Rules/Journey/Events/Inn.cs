/*
 * Sells a night's sleep and dishes, and pays for a performance. Run works out the price and puts
 * the list, and Serve answers each choice: true closes the inn, false leaves the list open.
 * Sleeping and performing end the visit, buying a dish doesn't.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Beds, broth, and a corner where one may perform.</summary>
internal sealed class Inn() : RoadEvent(RoadTexts.InnLabel)
{
    private const string Keeper = "unit.odd-ladle";
    private const float MostApplause = 2;

    private static readonly (string Item, int Price)[] Menu = [("item.onion-broth", 15), ("item.goose-broth", 40), ("item.walking-cake", 60)];

    public override void Run(Encounter at, int count)
    {
        // Priced by the heads fielded, or by all members if nobody is; the floor of 1 keeps the
        // bed from being free. Three fielded in a city pay 240.
        var beds = (at.Stop.IsCity ? 80 : 50) * Math.Max(1, at.Team.Fielded.Any() ? at.Team.Fielded.Count() : at.Team.Members.Count);
        var menu = at.Stop.IsCity ? Menu : Menu[..2];
        at.Tell(RoadTexts.InnOpening);
        at.Say(Keeper, string.Format(RoadTexts.InnOffer, beds));
        at.OfferUntil(
            [JourneyTexts.Decline, string.Format(RoadTexts.InnSleep, beds), RoadTexts.InnPerform, .. menu.Select(dish => string.Format(RoadTexts.BuyFor, at.Game.NameOf(dish.Item), dish.Price))],
            answer => Serve(at, answer, beds));
    }

    /// <summary>Whoever can't pay for the bed may still sing for it.</summary>
    private static bool Serve(Encounter at, int answer, int beds)
    {
        switch (answer)
        {
            case 0:
                return true;
            // Comes before the paying case, so a party in full health isn't charged.
            case 1 when at.Team.Members.TrueForAll(PartySoup.IsWhole):
                at.Game.Realm.Prompts.Tip(RoadTexts.InnNobodyTired);
                return false;
            case 1:
                if (!at.Pay(beds))
                    return false;

                at.Team.HealAll(1);
                at.Tell(RoadTexts.InnSlept);
                return true;
            case 2:
                Perform(at);
                return true;
            default:
                // Three fixed choices come first, so answer 3 is dish 0. The full Menu serves here
                // too, because the shorter one is its beginning.
                var (item, price) = Menu[answer - 3];
                at.Sell(item, price);
                return false;
        }
    }

    private static void Perform(Encounter at)
    {
        // In a city morale 50 earns 110 and morale 250 is capped at 440; below zero it earns
        // nothing.
        var coppers = (int)((at.Stop.IsCity ? 220 : 150) * Math.Clamp(at.Team.Morale / 100f, 0, MostApplause));
        at.Say(Keeper, string.Format(RoadTexts.InnPerformed, coppers));
        at.Team.AddMoney(coppers);
    }
}
