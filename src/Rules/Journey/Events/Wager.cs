/*
 * Bets on a duck race with one roll for the outcome. Only an accepted bet rolls; declining costs
 * nothing.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Two ducks, one street. The ducks decide.</summary>
internal sealed class Wager() : RoadEvent(RoadTexts.WagerLabel)
{
    private const int Stake = 100;
    private const int Win = 150;

    public override void Run(Encounter at, int count)
    {
        at.Tell(string.Format(RoadTexts.WagerOpening, Stake, Win));
        at.Offer([JourneyTexts.Decline, RoadTexts.WagerBet], answer =>
        {
            if (answer == 0)
            {
                at.Reply(RoadTexts.WagerDeclined);
            }
            else if (at.Random.NextFloat() > 0.5f)
            {
                // The stake isn't taken beforehand: losing costs 100 here, and winning adds 150 to
                // an untouched purse. A roll of exactly 0.5 wins.
                at.Team.AddMoney(-Stake);
                at.Tell(RoadTexts.WagerLost);
            }
            else
            {
                at.Team.AddMorale(3);
                at.Team.AddMoney(Win);
                at.Tell(RoadTexts.WagerWon);
            }
        });
    }
}
