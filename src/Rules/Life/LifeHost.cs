using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Life;

/// <summary>What lives as long as the program and every life of the world is given.</summary>
public sealed class LifeHost
{
    public required Catalogues Catalogues { get; init; }

    public required IPrompts Prompts { get; init; }

    public Profile Profile { get; init; } = new();

    public ServerClock Clock { get; init; } = new(TimeProvider.System);

    public IRewardOffers RewardOffers { get; init; } = new LocalRewardOffers();

    public ILog Log { get; init; } = new NoLog();

    /// <summary>None for lives that nobody wants to keep.</summary>
    public SaveStore? Saves { get; init; }

    /// <summary>Writes the profile down. Called with each save, so that neither knows more than the other.</summary>
    public Action KeepProfile { get; init; } = () => { };

    /// <summary>Where other players' heroes come from; none where nobody is to be met.</summary>
    public DuelService? Duels { get; init; }

    /// <summary>None where nobody compares.</summary>
    public RankingService? Ranking { get; init; }

    /// <summary>Who hears that a lamp was handed on; none where nobody listens.</summary>
    public WebPoster? News { get; init; }

    /// <summary>None when the clock runs by itself.</summary>
    public TimeService? Time { get; init; }
}
