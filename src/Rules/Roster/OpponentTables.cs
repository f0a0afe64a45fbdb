namespace Mistvale.Roster;

/// <summary>Twelve halls that take challenges, and the pool of challengers who call at the door themselves.</summary>
public sealed class OpponentTables
{
    /// <summary>Ids of the halls, in the order in which they are shown.</summary>
    public IReadOnlyList<string> Groups => throw new NotImplementedException();

    /// <summary>66 entries; whoever stands there thrice comes thrice as often.</summary>
    public IReadOnlyList<string> ChallengerPool => throw new NotImplementedException();

    /// <summary>Templates of a hall's fighters; none for an unknown hall.</summary>
    public IReadOnlyList<string> MembersOf(string group) => throw new NotImplementedException();

    /// <summary>A group of opponents: so many of one kind, or the first so many of the list.</summary>
    public static Team BuildTeam(UnitCatalogue units, int count, params IReadOnlyList<string> ids) => throw new NotImplementedException();
}
