using Mistvale.World;

namespace Mistvale.Journey;

/// <summary>Road coins gather while the party travels: one every ten seconds, two while a doubled trip is under way.</summary>
internal sealed class CoinTicker(PartyProgress progress)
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
        progress.AddCoins(progress is { IsTripDoubled: true, TripEnd: > 0 } ? 2 * coins : coins);
    }
}
