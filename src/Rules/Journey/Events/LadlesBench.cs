/*
 * Offers coins for sitting on a bench. The sum is drawn once, before the offer, so that the one
 * named is the one paid.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Odd Ladle pays people for sitting still. It is worth something to her.</summary>
internal sealed class LadlesBench() : RoadEvent(RoadTexts.BenchLabel)
{
    private const string Ladle = "unit.odd-ladle";

    public override void Run(Encounter at, int count)
    {
        var coins = at.Random.Next(8, 21);
        at.Say(Ladle, string.Format(RoadTexts.BenchOpening, coins));
        at.Offer([RoadTexts.BenchDecline, RoadTexts.BenchSit], answer =>
        {
            if (answer == 0)
            {
                at.Reply(RoadTexts.BenchDeclined);
                return;
            }

            // Sitting down only asks for the reward; the coins are added when this callback runs,
            // so payment has to stay inside it.
            at.Game.Realm.RewardOffers.Ask(() =>
            {
                at.Game.Progress.AddCoins(coins);
                at.Game.Realm.Prompts.Tip(string.Format(RoadTexts.BenchPaid, coins));
            });
        });
    }
}
