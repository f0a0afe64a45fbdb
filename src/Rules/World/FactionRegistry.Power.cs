namespace Mistvale.World;

/// <content>How the factions stand to each other and to the hero.</content>
public sealed partial class FactionRegistry
{
    /// <summary>Whether the hero has subdued every other faction.</summary>
    public bool AllSubdued => throw new NotImplementedException();

    /// <summary>The seven by power, weakest first, as of the last update.</summary>
    public IReadOnlyList<FactionStanding> Ranking => throw new NotImplementedException();

    /// <summary>Works out power and place of the seven main factions.</summary>
    public void UpdateRanking() => throw new NotImplementedException();
}
