using Mistvale.Core;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>All factions with their members, and the people who belong to the hero alone.</summary>
public sealed partial class FactionRegistry(Realm realm)
{
    public const int MostAncestors = 18;
    public const int MostChildren = 18;
    public const int MostFriends = 10;

    /// <summary>In the order in which they were made.</summary>
    public List<Faction> Factions { get; } = [];

    /// <summary>The hero's children, newest first; one is the heir.</summary>
    public List<Unit> Children { get; } = [];

    /// <summary>Earlier heroes of the line, oldest first.</summary>
    public List<Unit> Ancestors { get; } = [];

    /// <summary>The hero's sworn friends, newest first.</summary>
    public List<Unit> Friends { get; } = [];

    /// <summary>The faction that the hero belongs to.</summary>
    public Faction? PlayerFaction => realm.Hero.Faction is { } id ? FindFaction(id) : null;

    public static bool IsMainFaction(string? id) => id is not null && FactionIds.Main.Contains(id);

    public bool IsPlayerFaction(string? id) => id is not null && id == realm.Hero.Faction;

    public Faction? FindFaction(string id) => Factions.Find(faction => faction.Id == id);

    /// <summary>The faction; made without members when it does not exist yet.</summary>
    public Faction EnsureFaction(string id) => throw new NotImplementedException();

    /// <summary>A member of any faction, by its id.</summary>
    public Unit? FindUnit(string id) =>
        Factions.SelectMany(faction => faction.Members).FirstOrDefault(unit => unit.Id == id);

    /// <summary>A new ordinary member, in no list yet.</summary>
    public Unit MakeOrdinaryMember(string faction) => throw new NotImplementedException();

    /// <summary>A new ordinary member of any main faction.</summary>
    public Unit MakeRandomOrdinaryMember() => throw new NotImplementedException();

    /// <summary>The face that speaks for a faction.</summary>
    public string MemberPortraitOf(string faction) => throw new NotImplementedException();

    /// <summary>Name of the sworn enemy, or words for the player's own side.</summary>
    public string RivalText(string faction) => throw new NotImplementedException();

    /// <summary>Title of a rank in a faction.</summary>
    public string RankTitle(string faction, int rank) => throw new NotImplementedException();
}
