using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One battle before it is fought: where, about what, and who comes.</summary>
public partial class BattleData(string battleName, BattleKind kind)
{
    /// <summary>Id of the place; a seat has its faction's.</summary>
    public string BattleName => battleName;

    public BattleKind Kind { get; set; } = kind;

    /// <summary>The hero's team first, then the others.</summary>
    public List<List<Unit>> Teams { get; } = [];

    /// <summary>Who lives at the place.</summary>
    public List<Unit> Crowd { get; } = [];

    /// <summary>Who stands about and can be spoken to.</summary>
    public List<Unit> Bystanders { get; } = [];

    /// <summary>Speaks for the place.</summary>
    public Unit? LeadUnit { get; protected set; }

    /// <summary>Template of the crowd's leader.</summary>
    public string? LeaderName { get; protected set; }

    /// <summary>Hidden in the areas when the battle is set up.</summary>
    public List<Item> FieldItems { get; } = [];

    /// <summary>The place as this life has changed it.</summary>
    public PlaceState State { get; init; } = new() { Id = battleName };

    /// <summary>Draws that are the same at this place for seven days.</summary>
    public RandomSource Random { get; init; } = new(0);

    /// <summary>Ids of the goods on each counter of a town.</summary>
    public IReadOnlyList<string> ShopList(ShopCounter counter) => throw new NotImplementedException($"{counter}");

    /// <summary>The battle at a place with its crowd, finds and bystanders, and nobody else yet.</summary>
    public static BattleData Create(Realm realm, string battleName, BattleKind kind) => throw new NotImplementedException();

    /// <summary>Builds the battle, brings the hero's side and the others, and asks for it to be fought.</summary>
    public static void StartBattle(
        Realm realm,
        string battleName,
        BattleKind kind,
        BattleParty party = BattleParty.ByKind,
        string? tag = null,
        params IReadOnlyList<IReadOnlyList<Unit>> teams) => throw new NotImplementedException();

    public void AddTeam(IEnumerable<Unit> units) => Teams.Add([.. units]);

    public void AddHeroAlone(Realm realm) => AddTeam([realm.Hero]);

    /// <summary>The hero and the members who stay at his side, if they join battles.</summary>
    public void AddHeroWithStayers(Realm realm) => throw new NotImplementedException();

    /// <summary>The hero with any of those who stay with him, so many in all.</summary>
    public void AddHeroWithSomeStayers(Realm realm, int limit, RandomSource random) => throw new NotImplementedException();

    /// <summary>What a place gives when it is won or collected: item ids and how many of each.</summary>
    public IReadOnlyDictionary<string, int> DrawPlaceRewards(RandomSource random) => throw new NotImplementedException();
}
