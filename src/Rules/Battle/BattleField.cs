using System.Numerics;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Who stands where, on which side, and who falls.</summary>
public sealed class BattleField(BattleController battle)
{
    private const string SeatArena = "arena.seat";
    private const string RoadArena = "arena.wild-small";

    private readonly HashSet<string> beatenFactions = [];
    private int nextTag;

    public IReadOnlyList<BattleArea> Areas { get; private set; } = [];

    /// <summary>Length that the flight of an arrow is measured by.</summary>
    public float Diagonal { get; private set; }

    /// <summary>What the land around the fight looks like.</summary>
    public string Land => Data.Land ?? battle.Realm.Catalogues.Places.LandOf(Data.PlaceId);

    /// <summary>Everyone on the field, in order of entry. The fallen stay until the turn is over.</summary>
    public List<BattleUnit> Units { get; } = [];

    /// <summary>The crowd, then the hero's side, then all others.</summary>
    public List<BattleSide> Sides { get; } = [];

    /// <summary>Kept while the hero is off the field.</summary>
    public BattleSide HeroSide { get; private set; } = null!;

    /// <summary>None until he has entered.</summary>
    public BattleUnit? HeroUnit { get; internal set; }

    /// <summary>Nobody on the field or on the way to it fights the hero, and nobody else is to come.</summary>
    public bool IsClear => HeroUnit is not { } hero
        || (battle.Script is not { HasMoreToCome: true }
            && Units.TrueForAll(unit => unit.IsAllyOf(hero))
            && Sides.TrueForAll(side => side == hero.Side || side.IsBeaten));

    /// <summary>Who fights on has nobody left before him but a jar.</summary>
    public bool IsOnlyAJarLeft => HeroUnit is { } hero
        && FoesWaiting == 0
        && battle.Script is not { HasMoreToCome: true }
        && Units.Exists(unit => unit is { IsTreasureBearer: true, IsDown: false })
        && Units.TrueForAll(unit => unit.IsTreasureBearer || unit.IsDown || unit.IsAllyOf(hero));

    /// <summary>Opponents who have not entered yet.</summary>
    public int FoesWaiting => HeroUnit is not { } hero ? 0 : Sides.Where(side => side != hero.Side && side.SideTag != hero.SideTag).Sum(side => side.Reserve.Count);

    /// <summary>Factions of which a side was wiped out.</summary>
    public IReadOnlyCollection<string> BeatenFactions => beatenFactions;

    private BattleData Data => battle.Data;

    /// <summary>Where he comes in; none when it is full.</summary>
    public BattleArea? HeroArea => Areas.FirstOrDefault(area => area.IsHeroStart && !area.IsFull);

    /// <summary>What he stands on, or will when he has come in.</summary>
    public Terrain GroundOfHero => (HeroUnit?.Area ?? Areas.First(area => area.IsHeroStart)).Terrain;

    /// <summary>Where somebody comes in whom all shall see.</summary>
    public BattleArea? EntryArea => Areas.FirstOrDefault(area => area.IsEntry && !area.IsFull);

    public BattleArea? FreeAreaWith(AreaService service) => Areas.FirstOrDefault(area => area.Service == service && !area.IsFull);

    /// <summary>Any area with room.</summary>
    public BattleArea? AnyFreeArea() => AnyFree(Areas);

    /// <summary>The same between the others, where somebody comes out of nowhere.</summary>
    public BattleArea? AnyFreeLink() => AnyFree(Areas.Where(area => area.IsLink));

    /// <summary>A new force that joins the others. Whoever belongs to it no longer stands about.</summary>
    public BattleSide AddSide(IEnumerable<Unit> units)
    {
        var side = NewSide(units);
        foreach (var token in battle.Visit.Tokens.Where(token => side.Reserve.Contains(token.Unit)).ToArray())
            token.Leave();

        Sides.Add(side);
        battle.Tell(new BattleEvent.SidesChanged());
        return side;
    }

    internal void LayOut()
    {
        var arenas = battle.Realm.Catalogues.Arenas;
        var arena = arenas[ArenaId()];
        Areas = [.. arenas.Board.Zip(arena.Areas, (board, ground) => new BattleArea(board, ground))];
        foreach (var area in Areas)
            area.Neighbours = [.. arenas.AreaOf(area.Id).Neighbours.Select(id => Areas.First(other => other.Id == id))];

        var spots = Areas.SelectMany(area => area.Spots).Select(spot => spot.Position).ToArray();
        Diagonal = Vector2.Distance(spots.Aggregate(Vector2.Min), spots.Aggregate(Vector2.Max));
    }

    internal void FormSides(IEnumerable<List<Unit>> teams, IEnumerable<Unit> crowd)
    {
        Sides.AddRange(teams.Select(NewSide));
        Sides.Insert(0, NewSide(crowd));
        HeroSide = Sides[1];
    }

    /// <summary>Takes all who are down off the field, the last side first.</summary>
    internal void RemoveFallen()
    {
        // The last breath of one may fell another whose side was cleared already.
        var hasAnybodyGone = true;
        while (hasAnybodyGone)
        {
            hasAnybodyGone = false;
            foreach (var side in Sides.AsEnumerable().Reverse().ToArray())
                hasAnybodyGone |= side.RemoveFallen();
        }
    }

    /// <summary>One of them has just left his side for good.</summary>
    internal void NoteFall(BattleUnit unit)
    {
        battle.Tell(new BattleEvent.UnitFell(unit));
        battle.Turns.NoteFall();
        if (unit.Side is { IsBeaten: true, FactionName: { } faction })
            beatenFactions.Add(faction);
        if (unit.Side.IsBeaten && unit.Side != battle.CrowdSide && battle.Script is { RemovesBeatenSides: true })
            Sides.Remove(unit.Side);

        new UnlitCurse(battle).Speak(unit);
        battle.Ending.NoteFall(unit);
        battle.Scroll.NoteFall(unit);
        battle.CheckFieldClear();
        battle.Script?.OnUnitFallen(unit);
    }

    internal void Clear()
    {
        foreach (var side in Sides)
            side.Clear();

        Sides.Clear();
    }

    private string ArenaId() => Data.Arena ?? (Data is FactionBattleData
        ? SeatArena
        : battle.Realm.Catalogues.Places.Find(Data.PlaceId)?.Arena ?? RoadArena);

    private BattleSide NewSide(IEnumerable<Unit> units) => new(battle, units, $"side{nextTag++}");

    private BattleArea? AnyFree(IEnumerable<BattleArea> areas) => battle.Random.Pick([.. areas.Where(area => !area.IsFull)]);
}
