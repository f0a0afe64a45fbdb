namespace Mistvale.World;

/// <summary>A talent that this life may have. Only chosen ones count.</summary>
public sealed class BonusOffer
{
    public required BonusKind Kind { get; init; }

    public bool IsChosen { get; set; }
}
