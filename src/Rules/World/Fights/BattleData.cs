using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Roster;

namespace Mistvale.World;

/// <summary>One battle before it is fought: where, about what, and who comes.</summary>
public partial class BattleData(string battleName, BattleKind kind)
{
    /// <summary>Places whose counts are not in use are always full.</summary>
    internal const int FullCrowd = 30;
    private const int FullFinds = 15;

    private const int BystandersOfATown = 5;
    private const int TicksPerWeek = 7 * GameConstants.TicksPerDay;

    /// <summary>Id of the place; a seat has its faction's.</summary>
    public string PlaceId => battleName;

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

    /// <summary>Ground to fight on; none for the place's own.</summary>
    public string? Arena { get; init; }

    /// <summary>What the land looks like; without it, as the place does.</summary>
    public string? Land { get; init; }

    /// <summary>Whoever stays with the hero may fight along.</summary>
    public bool WelcomesCompany { get; private set; }

    /// <summary>How hard the player wants it, from 0 to 2, where he is asked.</summary>
    public int Difficulty { get; init; }

    /// <summary>Another player's hero, who is met here.</summary>
    public DuelProfile? Profile { get; init; }

    /// <summary>The place as this life has changed it.</summary>
    public PlaceState State { get; init; } = new() { Id = battleName };

    /// <summary>What never changes about the place; none for battles that have no place of their own.</summary>
    public Place? Place => State.Place;

    /// <summary>Draws that are the same at this place for seven days.</summary>
    public RandomSource Random { get; init; } = new(0);

    /// <summary>The battle at a place with its crowd, finds and bystanders, and nobody else yet.</summary>
    public static BattleData Create(Realm realm, string battleName, BattleKind kind, int difficulty = 0)
    {
        var state = realm.Territory.StateOf(battleName);
        var random = WeeklyRandom(realm, battleName);
        var battle = state.Place?.Kind == PlaceKind.Seat && realm.Factions.FindFaction(battleName) is { } faction
            ? new FactionBattleData(faction, kind) { State = state, Random = random }
            : new BattleData(battleName, kind) { State = state, Random = random, Difficulty = difficulty };

        if (kind != BattleKind.Guided)
            battle.Populate(realm);

        return battle;
    }

    /// <summary>Builds the battle, brings the hero's side and the others, and asks for it to be fought.</summary>
    public static void StartBattle(
        Realm realm,
        string battleName,
        BattleKind kind,
        BattleParty party = BattleParty.ByKind,
        int difficulty = 0,
        params IReadOnlyList<IReadOnlyList<Unit>> teams)
    {
        var battle = Create(realm, battleName, kind, difficulty);
        if (party == BattleParty.ByKind)
            party = GoesAlone(battleName, kind) ? BattleParty.HeroAlone : BattleParty.WithStayers;

        if (party == BattleParty.HeroAlone)
            battle.AddHeroAlone(realm);
        else
            battle.AddHeroWithStayers(realm);

        foreach (var team in teams)
            battle.AddTeam(team);

        realm.Messages.Broadcast(new StartBattle(battle));
    }

    /// <summary>The list is copied, the people are not.</summary>
    public void AddTeam(IEnumerable<Unit> units) => Teams.Add([.. units]);

    public void AddHeroAlone(Realm realm) => AddTeam([realm.Hero]);

    /// <summary>The hero and the members who stay at his side, if they join battles.</summary>
    public void AddHeroWithStayers(Realm realm)
    {
        WelcomesCompany = true;
        AddTeam([realm.Hero, .. Stayers(realm)]);
    }

    /// <summary>Brings in who lives and what lies at the place.</summary>
    protected virtual void Populate(Realm realm)
    {
        if (Place is not { } place)
            return;

        LeaderName = place.Leader;
        if (place.Crowd.Count > 0)
            FillCrowd(realm, place.Crowd, State.IsOrdinary ? State.Defenders : FullCrowd);

        if (place.Finds.Count > 0)
            FillFieldItems(realm, place.Finds, State.IsOrdinary ? State.Treasures : FullFinds);

        if (place.Bystanders.Count > 0)
            FillBystanders(realm, place.Bystanders);
    }

    /// <summary>To the seats of others the hero comes alone, unless he comes to fight.</summary>
    private static bool GoesAlone(string battleName, BattleKind kind) =>
        FactionRegistry.IsMainFaction(battleName) && kind is not (BattleKind.FactionTask or BattleKind.FactionAssault);

    private static RandomSource WeeklyRandom(Realm realm, string battleName)
    {
        if (realm.Map.FindPlace(battleName)?.Point is not { } point)
            return new RandomSource(realm.Random.Next(int.MaxValue));

        var week = realm.Progress.Calendar.TicksElapsed / TicksPerWeek;
        return new RandomSource(realm.Progress.Seed + (week * 10) + point.X + point.Y);
    }

    private static List<Unit> Stayers(Realm realm) => realm.Progress.Retinue.JoinBattles ? [.. new Companions(realm).Gather()] : [];

    private void FillCrowd(Realm realm, IReadOnlyList<string> kinds, int size)
    {
        while (Crowd.Count < size)
            Crowd.Add(realm.Units.CreateOneOf(realm.Random.Pick(kinds)!));
    }

    private void FillFieldItems(Realm realm, IReadOnlyList<string> finds, int count)
    {
        while (FieldItems.Count < count)
            FieldItems.Add(realm.Catalogues.Items.Make(PlaceRewards.PickFind(finds, realm.Random))!);
    }

    /// <summary>One or two members of a faction that lives near, then people of the town.</summary>
    private void FillBystanders(Realm realm, IReadOnlyList<string> kinds)
    {
        for (var guests = 2; guests > 0; guests--)
        {
            if (realm.Territory.NearbyFaction(PlaceId, Random) is { } faction
                && realm.Factions.PickRandomMember(faction, Random) is var member
                && !Bystanders.Contains(member))
                Bystanders.Add(member);
        }

        for (var left = kinds.Where(kind => !realm.Events.IsAway(kind)).ToList(); Bystanders.Count < BystandersOfATown && Random.Take(left) is { } kind;)
            Bystanders.Add(realm.Units.Create(kind));
    }
}
