/*
 * Stakes 20 coppers against 5 provisions on one roll, made once the opening line is through.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>A shepherd, a copper and a lot of time.</summary>
internal sealed class CoinToss() : RoadEvent(RoadTexts.TossLabel)
{
    private const int ChanceToWin = 51;

    public override void Run(Encounter at, int count) => at.Reply(RoadTexts.TossOpening, () =>
    {
        // A roll of 50 still wins, 51 loses.
        if (at.Random.Percent() < ChanceToWin)
        {
            at.Tell(RoadTexts.TossWon);
            at.Team.AddProvisions(5);
        }
        else
        {
            at.Tell(RoadTexts.TossLost);
            at.Team.AddMoney(-20);
        }
    });
}
