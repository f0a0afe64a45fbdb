using Mistvale.Core;

namespace Mistvale.Roster;

/// <summary>Twelve halls that take challenges, and the pool of challengers who call at the door themselves.</summary>
public sealed class OpponentTables
{
    private const string File = "journey-halls.json";

    /// <summary>The halls, in the order in which they are shown.</summary>
    public required IReadOnlyList<OpponentGroup> Groups { get; init; }

    /// <summary>66 entries; whoever stands there thrice comes thrice as often.</summary>
    public required IReadOnlyList<string> Pool { get; init; }

    /// <summary>Reads and checks assets/data/journey-halls.json.</summary>
    public static OpponentTables Load(UnitTemplates units)
    {
        var tables = Table.Read(File, RosterJson.Default.OpponentTables);
        foreach (var (group, member) in tables.Groups.SelectMany(group => group.Members.Select(member => (group.Id, member))))
            CheckMember(units, group, member);
        foreach (var member in tables.Pool)
            CheckMember(units, "pool", member);

        return tables;
    }

    /// <summary>Templates of a hall's fighters; none for an unknown hall.</summary>
    public IReadOnlyList<string> MembersOf(string? group) => Groups.FirstOrDefault(row => row.Id == group)?.Members ?? [];

    /// <summary>A group of challengers in full strength: so many of one kind, or the first so many of the list.</summary>
    public static Team BuildTeam(UnitCatalogue units, int count, params IReadOnlyList<string> ids)
    {
        var team = new Team();
        for (var i = 0; i < count; i++)
        {
            var unit = units.CreateChallenger(ids.Count == 1 ? ids[0] : ids[i]);
            unit.IsFielded = true;
            team.Members.Add(unit);
        }

        return team;
    }

    private static void CheckMember(UnitTemplates units, string row, string member)
    {
        if (units.Find(member) is null)
            throw new TableException(File, row, $"there is no unit '{member}'");
    }
}
