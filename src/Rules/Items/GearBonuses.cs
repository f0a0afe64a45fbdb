namespace Mistvale.Items;

/// <summary>The sum of everything worn.</summary>
public sealed class GearBonuses
{
    public static GearBonuses None { get; } = new([]);

    public GearBonuses(IEnumerable<GearPiece> worn)
    {
        _ = worn;
    }

    public int this[GearStat stat] => throw new NotImplementedException();

    /// <summary>Percent less damage from this weapon.</summary>
    public int Ward(ItemKind weapon) => throw new NotImplementedException();

    /// <summary>Percent more damage with this weapon.</summary>
    public int Edge(ItemKind weapon) => throw new NotImplementedException();
}
