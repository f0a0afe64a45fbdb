namespace Mistvale.Core;

/// <summary>Grants something for a little patience, where other games would show an advert.</summary>
public interface IRewardOffers
{
    /// <summary>Runs <paramref name="granted"/> once, when the wait is over.</summary>
    void Ask(Action granted);
}

/// <summary>Grants at once. A screen puts a short pause before it.</summary>
public sealed class LocalRewardOffers : IRewardOffers
{
    public void Ask(Action granted) => granted();
}
