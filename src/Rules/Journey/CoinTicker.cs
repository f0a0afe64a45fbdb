namespace Mistvale.Journey;

/// <summary>Road coins gather while the party travels: one every ten seconds, two while a doubled trip is under way.</summary>
internal sealed class CoinTicker(PartyJourney game)
{
    private const double SecondsPerCoin = 10;

    private double elapsed;

    public void Tick(double seconds)
    {
        elapsed += seconds;
        var coins = (int)(elapsed / SecondsPerCoin);
        if (coins == 0)
            return;

        elapsed -= coins * SecondsPerCoin;
        game.Progress.AddCoins(game.Progress.IsTripDoubled && game.Trip.IsUnderWay ? 2 * coins : coins);
    }
}
