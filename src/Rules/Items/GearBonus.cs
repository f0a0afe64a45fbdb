namespace Mistvale.Items;

/// <summary>One value that a worn piece raises, and by how much.</summary>
public readonly record struct GearBonus(GearStat Stat, int Amount)
{
    /// <summary>"Attack +5 %".</summary>
    public string Description => GearDescription.Line(this);

    /// <summary>What that does.</summary>
    public string Explanation => GearDescription.Explain(this);
}
