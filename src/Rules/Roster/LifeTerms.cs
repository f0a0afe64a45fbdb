namespace Mistvale.Roster;

/// <summary>What stays the same for everyone during one hero's life.</summary>
/// <param name="FullGrowth">Chosen at the start: members of the great factions grow fully, or by half.</param>
/// <param name="RunCount">How many heroes came before and with this one.</param>
public sealed record LifeTerms(bool FullGrowth = true, int RunCount = 0)
{
    public float GrowthFactor => FullGrowth ? 1f : 0.5f;

    /// <summary>From the eleventh life on, the factions teach their gifts in full.</summary>
    public bool HasAdvancedTraits => RunCount > 10;
}
