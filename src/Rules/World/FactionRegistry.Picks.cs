using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <content>Who is sent, met or asked. Where members are too few, new ordinary ones fill up.</content>
public sealed partial class FactionRegistry
{
    /// <summary>Members of at most this rank, highest rank first.</summary>
    public List<Unit> MembersUpToRank(string faction, int highestRank, int count) => throw new NotImplementedException();

    /// <summary>Members of exactly this rank.</summary>
    public List<Unit> PickOfRank(string faction, int rank, int count) => throw new NotImplementedException();

    /// <summary>Any member of this rank.</summary>
    public Unit RandomOfRank(string faction, int rank, RandomSource? random = null) => throw new NotImplementedException();

    /// <summary>The first member of this rank; of the hero's faction when none is named.</summary>
    public Unit FirstOfRank(int rank, string? faction = null) => throw new NotImplementedException();

    /// <summary>The first member of this rank in the hero's faction, or nobody.</summary>
    public Unit? PlayerFactionMemberOfRank(int rank) => throw new NotImplementedException();

    public Unit? PickRandomMember(string faction, RandomSource? random = null) => throw new NotImplementedException();

    /// <summary>Members of the unit's faction that rank below it.</summary>
    public List<Unit> JuniorsOf(Unit unit) => throw new NotImplementedException();

    /// <summary>Whom the faction sends against the hero.</summary>
    public List<Unit> Opponents(string faction, int powerLimit, int count) => throw new NotImplementedException();

    /// <summary>A squad of one kind, all at this level.</summary>
    public List<Unit> MakeTemplateSquad(int level, int count) => throw new NotImplementedException();

    /// <summary>Any faction but the hero's.</summary>
    public string RandomOtherFaction(RandomSource? random = null) => throw new NotImplementedException();

    public string RandomMainFactionExcept(string? faction) => throw new NotImplementedException();

    /// <summary>Up to so many factions that are not among the excluded.</summary>
    public List<string> PickOtherFactions(int count, params IReadOnlyCollection<string> excluded) => throw new NotImplementedException();

    /// <summary>Factions that cannot stand the hero; any other one when all can.</summary>
    public List<string> PickHostileFactions(int count) => throw new NotImplementedException();

    /// <summary>A faction that is angry enough to march, or none.</summary>
    public string? PickAggressorFaction() => throw new NotImplementedException();
}
