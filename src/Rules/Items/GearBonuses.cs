namespace Mistvale.Items;

/// <summary>The sum of everything worn.</summary>
public sealed class GearBonuses
{
    /// <summary>Nobody can ward off more than half of the damage from a weapon.</summary>
    public const int WardCap = 50;

    public const int ComposureCap = WardCap + 10;

    private readonly int[] amounts = new int[(int)GearStat.Spirit + 1];

    public GearBonuses(IEnumerable<GearPiece> worn)
    {
        foreach (var bonus in worn.SelectMany(piece => piece.Stats).Where(bonus => bonus.Amount > 0))
            amounts[(int)bonus.Stat] += bonus.Amount;

        for (var ward = GearStat.MaulWard; ward <= GearStat.BowWard; ward++)
            amounts[(int)ward] = Math.Min(amounts[(int)ward], WardCap);

        amounts[(int)GearStat.Composure] = Math.Min(amounts[(int)GearStat.Composure], ComposureCap);
    }

    public static GearBonuses None { get; } = new([]);

    /// <summary>Every value that is raised, attributes first.</summary>
    public IEnumerable<GearBonus> Raised => GearDescription.Order.Where(stat => this[stat] > 0).Select(stat => new GearBonus(stat, this[stat]));

    public int this[GearStat stat] => amounts[(int)stat];

    /// <summary>Percent less damage from this weapon.</summary>
    public int Ward(ItemKind weapon) => this[weapon switch
    {
        ItemKind.Maul => GearStat.MaulWard,
        ItemKind.Sabre => GearStat.SabreWard,
        ItemKind.Lance => GearStat.LanceWard,
        ItemKind.Fan => GearStat.FanWard,
        ItemKind.Chain => GearStat.ChainWard,
        ItemKind.Bow => GearStat.BowWard,
        _ => GearStat.CommonWard,
    }];

    /// <summary>Percent more damage with this weapon; no edge helps bare hands or thrown things.</summary>
    public int Edge(ItemKind weapon) => weapon switch
    {
        ItemKind.Maul => this[GearStat.MaulEdge],
        ItemKind.Sabre => this[GearStat.SabreEdge],
        ItemKind.Lance => this[GearStat.LanceEdge],
        ItemKind.Fan => this[GearStat.FanEdge],
        ItemKind.Chain => this[GearStat.ChainEdge],
        ItemKind.Bow => this[GearStat.BowEdge],
        _ => 0,
    };
}
