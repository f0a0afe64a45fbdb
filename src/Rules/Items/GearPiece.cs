namespace Mistvale.Items;

/// <summary>A sash, bracer or pendant with bonuses of its own. Only the hero wears such things.</summary>
public sealed class GearPiece
{
    public GearSlot Slot { get; init; }

    /// <summary>1 plain, 2 good, 3 fine, 4 famous.</summary>
    public int Grade { get; init; } = 1;

    public int RefinesLeft { get; set; } = 10;

    public bool IsWorn { get; set; }

    /// <summary>The bonuses in the order in which they were rolled; the first is the main one and is never refined.</summary>
    public List<GearBonus> Stats { get; init; } = [];

    /// <summary>1 when new, and one more with each refining.</summary>
    public int RefineLevel => throw new NotImplementedException();

    /// <summary>"Fine Sash of Agility".</summary>
    public string Title => throw new NotImplementedException();

    public string Description => throw new NotImplementedException();

    /// <summary>Raises one of the lesser bonuses. The same piece in the same state always gains the same.</summary>
    public GearBonus Refine() => throw new NotImplementedException();
}
