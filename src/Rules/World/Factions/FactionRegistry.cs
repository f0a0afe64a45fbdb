using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;

namespace Mistvale.World;

/// <summary>All factions with their members, and the people who belong to the hero alone.</summary>
public sealed partial class FactionRegistry(Realm realm)
{
    /// <summary>Makes the members of factions that have no kind of their own.</summary>
    private const string AnybodysTemplate = FactionIds.RollingDrum;

    /// <summary>In the order in which they were made.</summary>
    public List<Faction> Factions { get; } = [];

    /// <summary>The hero's children, newest first; one is the heir.</summary>
    public List<Unit> Children { get; } = [];

    /// <summary>Earlier heroes of the line, oldest first.</summary>
    public List<Unit> Ancestors { get; } = [];

    /// <summary>The hero's sworn friends, newest first.</summary>
    public List<Unit> Friends { get; } = [];

    /// <summary>The faction that the hero belongs to.</summary>
    public Faction? PlayerFaction => FindFaction(realm.Hero.Faction);

    private RandomSource Random => realm.Random;

    public static bool IsMainFaction(string? id) => id is not null && FactionIds.Main.Contains(id);

    public bool IsPlayerFaction(string? id) => id is not null && id == realm.Hero.Faction;

    public Faction? FindFaction(string? id) => Factions.Find(faction => faction.Id == id);

    /// <summary>The members of a faction; nobody when there is no such faction.</summary>
    public IReadOnlyList<Unit> MembersOf(string? faction) => FindFaction(faction)?.Members ?? [];

    /// <summary>The faction; made without members when it does not exist yet.</summary>
    public Faction EnsureFaction(string id)
    {
        if (FindFaction(id) is { } known)
            return known;

        var faction = new Faction(id);
        Factions.Add(faction);
        return faction;
    }

    /// <summary>A member of any faction, by its id.</summary>
    public Unit? FindUnit(string? id) =>
        Factions.SelectMany(faction => faction.Members).FirstOrDefault(unit => unit.Id == id);

    /// <summary>What its ordinary members are made from.</summary>
    public string MemberTemplateOf(string faction) =>
        realm.Catalogues.Factions[faction].MemberTemplate ?? realm.Catalogues.Factions[AnybodysTemplate].MemberTemplate!;

    /// <summary>One of those without a name of their own, as a Clay Treader.</summary>
    public bool IsOrdinary(Unit unit) => unit.Rank == 0 && realm.Catalogues.Factions.Rows.Any(row => row.MemberTemplate == unit.TemplateId);

    /// <summary>A new ordinary member, in no list yet.</summary>
    public Unit MakeOrdinaryMember(string faction) => realm.Units.CreateOneOf(MemberTemplateOf(faction), faction);

    /// <summary>A new ordinary member of any main faction.</summary>
    public Unit MakeRandomOrdinaryMember() => MakeOrdinaryMember(Random.Pick(FactionIds.Main)!);

    private static void SortBy(List<Unit> units, Func<Unit, int> key)
    {
        var sorted = units.OrderBy(key).ToArray();
        units.Clear();
        units.AddRange(sorted);
    }
}
