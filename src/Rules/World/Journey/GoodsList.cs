namespace Mistvale.World;

/// <summary>What one kind of seller offers, for one tier or for several.</summary>
public sealed class GoodsList
{
    public OfferKind Kind { get; init; }

    public required IReadOnlyList<int> Tiers { get; init; }

    public required IReadOnlyList<string> Goods { get; init; }

    /// <summary>Something nice lies beside the rest.</summary>
    public bool HasGift { get; init; }
}
