/*
 * Coppers and provisions share one waiting time, RewardAt, so taking either puts off both.
 */
using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Whoever waits a moment by the road is given something: coppers or provisions, every ten minutes.</summary>
public sealed class RoadRewards(PartyJourney game)
{
    private const int SecondsBetween = 600;

    public bool IsReady => game.Now >= game.Progress.RewardAt;

    /// <summary>
    /// Zero once the time has come, however long ago that was.
    /// </summary>
    public TimeSpan TimeLeft => TimeSpan.FromSeconds(Math.Max(0, game.Progress.RewardAt - game.Now));

    public void AskForCoppers() => Ask(JourneyTexts.RewardCoppers, 40, 90, amount => game.Team.AddMoney(amount));

    public void AskForProvisions() => Ask(JourneyTexts.RewardProvisions, 1, 5, amount => game.Team.AddProvisions(amount));

    private void Ask(string thanks, int least, int most, Action<int> give)
    {
        if (!IsReady)
            return;

        game.Realm.RewardOffers.Ask(() =>
        {
            // The answer comes through a callback, and another offer may have been paid meanwhile;
            // without this second look one wait could pay twice.
            if (!IsReady)
                return;

            // Counted from the payment, not from the asking.
            game.Progress.RewardAt = game.Now + SecondsBetween;
            var amount = game.Realm.Random.Next(least, most + 1);
            give(amount);
            game.Realm.SaveSoon();
            game.Realm.Prompts.Tip(string.Format(thanks, amount));
        });
    }
}
