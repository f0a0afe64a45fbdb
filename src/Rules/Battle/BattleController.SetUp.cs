using System.Numerics;
using Mistvale.Items;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>How a battle begins.</summary>
public sealed partial class BattleController
{
    private const string SeatArena = "arena.seat";
    private const string RoadArena = "arena.wild-small";

    /// <summary>Sets the battle up under the rules of its kind; it begins at once, or when they let it.</summary>
    public void Start(BattleData data) => Start(data, BattleRules.ScriptFor);

    /// <summary>The same under a script of the caller's choice.</summary>
    public void Start(BattleData data, Func<BattleController, BattleScript> script)
    {
        Prepare(data);
        Script = script(this);
        Script.OnSetUp(data);
        if (Script.IsVisit)
            PlaceBystanders();

        BuildSides();
        if (Script.OnStart(data))
            return;

        if (Script.IsVisit)
            OpenVisit();
        else
            Resume();
    }

    /// <summary>A tag that no side has yet.</summary>
    public string NextSideTag() => $"side{fight.NextTag++}";

    /// <summary>A new force that joins the others. Whoever belongs to it no longer stands about.</summary>
    public BattleSide AddSide(IEnumerable<Roster.Unit> units)
    {
        var side = new BattleSide(this, units, NextSideTag());
        foreach (var token in Tokens.Where(token => side.Reserve.Contains(token.Unit)).ToArray())
            token.Leave();

        Sides.Add(side);
        Tell(new BattleEvent.SidesChanged());
        return side;
    }

    private void Prepare(BattleData data)
    {
        Ending.BreakOff();
        fight = new FightState(this);
        Data = data;
        Realm.Scene = this;

        // Whoever was still being asked something outside is in here now.
        Realm.Visitors.Current?.IsAtTheDoor = false;
        if (Realm.Progress.Map.PaidDoor != data.PlaceId)
            Realm.Progress.Map.PaidDoor = null;

        // The line that counts down is another one indoors.
        Realm.Visitors.RefreshBanner();
        ReportArrival();
        AddRequiredForces();
        LayOutAreas();
        if (data.Kind != BattleKind.Challenge)
            HideItems([.. data.FieldItems]);

        ScatterTaskItems();
    }

    /// <summary>Ground that the hero's hall holds in peace needs no more claiming.</summary>
    private void ReportArrival()
    {
        Realm.Events.Report(Deed.Arrived, Data.PlaceId);
        if (Data.State.IsHeldInPeaceBy(Realm.Hero.Faction))
            Realm.Events.Report(Deed.ClaimedPlace, Data.PlaceId);
    }

    private void AddRequiredForces()
    {
        foreach (var force in Realm.Events.RequiredForces(Data.PlaceId).ToArray())
            Data.AddTeam(force);
    }

    private void LayOutAreas()
    {
        var arenas = Realm.Catalogues.Arenas;
        var arena = arenas[ArenaId()];
        Areas = [.. arenas.Board.Zip(arena.Areas, (board, ground) => new BattleArea(board, ground))];
        foreach (var area in Areas)
            area.Neighbours = [.. arenas.AreaOf(area.Id).Neighbours.Select(id => Areas.First(other => other.Id == id))];

        var spots = Areas.SelectMany(area => area.Spots).Select(spot => spot.Position).ToArray();
        FieldDiagonal = Vector2.Distance(Corner(spots, MathF.Min), Corner(spots, MathF.Max));
    }

    /// <summary>What the land around the fight looks like.</summary>
    public string Land => Data.Land ?? Realm.Catalogues.Places.LandOf(Data.PlaceId);

    private string ArenaId() => Data.Arena ?? (Data is FactionBattleData
        ? SeatArena
        : Realm.Catalogues.Places.Find(Data.PlaceId)?.Arena ?? RoadArena);

    /// <summary>Deals the battle's finds out, a handful an area, until none is left that can lie anywhere.</summary>
    private void HideItems(List<Item> finds)
    {
        var total = finds.Count;
        finds.RemoveAll(item => !Areas.Any(area => area.Hides(item)));
        while (finds.Count > 0)
        {
            foreach (var area in Areas)
                area.HideSome(finds, total, Random);
        }
    }

    /// <summary>Things that running tasks look for, wherever one can look.</summary>
    private void ScatterTaskItems()
    {
        foreach (var area in Areas)
            area.TaskItems.Clear();

        var searchable = Areas.Where(area => area.CanBeSearched).ToArray();
        foreach (var id in Realm.Events.PlacementPool(Data.PlaceId))
            Random.Pick(searchable)?.TaskItems.Add(id);
    }

    private void BuildSides()
    {
        foreach (var team in Data.Teams)
            Sides.Add(new BattleSide(this, team, NextSideTag()));

        Sides.Insert(0, new BattleSide(this, Data.Crowd, NextSideTag()));
        HeroSide = Sides[1];
    }
}
