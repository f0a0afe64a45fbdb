/*
 * Buys up the party's whole stock of one item for coppers and morale. The stock is counted before
 * it is removed, because both rewards and the closing text are worked out from that count.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Glazier Pane takes eelskins, all of them, and never says what for.</summary>
internal sealed class SellLoot() : RoadEvent(RoadTexts.LootLabel)
{
    private const string Buyer = "unit.glazier-pane";
    private const string Item = "item.fogfen-eelskin";
    private const int CoppersEach = 45;
    private const int MoraleEach = 2;

    public override void Run(Encounter at, int count)
    {
        at.Tell(RoadTexts.LootOpening);
        at.Say(Buyer, string.Format(RoadTexts.LootOffer, CoppersEach));
        at.Offer([JourneyTexts.Decline, RoadTexts.LootSell], answer =>
        {
            if (answer == 0)
                return;

            var held = at.Team.Inventory.Find(Item)?.Count ?? 0;
            // With none held this asks for one, so that the removal fails and the buyer says so,
            // instead of a sale of zero going through.
            if (!at.Team.Inventory.Remove(Item, Math.Max(1, held)))
            {
                at.Say(Buyer, RoadTexts.LootNone);
                return;
            }

            // Three skins bring 135 coppers and 6 morale.
            at.Team.AddMoney(held * CoppersEach);
            at.Team.AddMorale(held * MoraleEach);
            at.Say(Buyer, string.Format(RoadTexts.LootSold, held, held * CoppersEach));
        });
    }
}
