using System.Numerics;
using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Runs one battle, and the walk through a place when nobody fights. It knows no screen: it tells what
/// happens. This file holds what the battle is; its neighbours tell how it begins, goes on and ends.
/// </summary>
public sealed partial class BattleController : IPlaceScene
{
    private FightState fight;

    public BattleController(Realm realm)
    {
        Realm = realm;
        Hits = new HitResolver(this);
        Targets = new TargetQueries(this);
        fight = new FightState(this);
        realm.Messages.Subscribe<Message>(Hear);
    }

    /// <summary>Everything that a watcher will want to see, in its order.</summary>
    public event Action<BattleEvent>? Happened;

    public Realm Realm { get; }

    public RandomSource Random => Rehearsal?.Dice ?? Realm.Random;

    public BattleData Data { get; private set; } = null!;

    /// <summary>Empty on the road.</summary>
    public string PlaceName => Realm.Map.FindPlace(Data.PlaceId)?.Name ?? "";

    public BattleClock Clock => fight.Clock;

    public HitResolver Hits { get; }

    public TargetQueries Targets { get; }

    /// <summary>What just happened.</summary>
    public BlowLog Blows => Rehearsal?.Blows ?? fight.Blows;

    /// <summary>While somebody only thinks of a blow.</summary>
    internal Rehearsal? Rehearsal { get; set; }

    /// <summary>Everyone on the field, in order of entry. The fallen stay until the turn is over.</summary>
    public List<BattleUnit> Units => fight.Units;

    /// <summary>The crowd, then the hero's side, then all others.</summary>
    public List<BattleSide> Sides => fight.Sides;

    public BattleSide CrowdSide => Sides[0];

    /// <summary>Kept while the hero is off the field.</summary>
    public BattleSide HeroSide { get => fight.HeroSide; private set => fight.HeroSide = value; }

    /// <summary>None until he has entered.</summary>
    public BattleUnit? HeroUnit { get => fight.HeroUnit; private set => fight.HeroUnit = value; }

    /// <summary>Whom the player leads here, also before he has entered.</summary>
    public Unit Hero => HeroUnit?.Unit ?? Data.Teams.SelectMany(team => team).FirstOrDefault(unit => unit.IsHero) ?? Realm.Hero;

    public BattleUnit? ActingUnit { get => fight.ActingUnit; private set => fight.ActingUnit = value; }

    public IReadOnlyList<BattleArea> Areas { get => fight.Areas; private set => fight.Areas = value; }

    /// <summary>Length that the flight of an arrow is measured by.</summary>
    public float FieldDiagonal { get => fight.FieldDiagonal; private set => fight.FieldDiagonal = value; }

    public int Round { get => fight.Round; internal set => fight.Round = value; }

    /// <summary>The same counted from the first round in which somebody stood against the hero. A stroll before it makes nobody stronger.</summary>
    public int RoundOfFight => Round - fight.QuietRounds;

    /// <summary>No step runs.</summary>
    public bool Halted { get => fight.Halted; private set => fight.Halted = value; }

    /// <summary>Whether it is decided, and how it ends.</summary>
    public Ending Ending => fight.Ending;

    public bool IsWon => Ending.IsWon;

    /// <summary>Nobody moves until all has been said.</summary>
    public bool IsConcluding => Ending.IsConcluding;

    public bool HasEnded => Ending.HasEnded;

    public bool IsFightOpen => Ending.IsFightOpen;

    /// <summary>The rules of this battle; none when it is over.</summary>
    public BattleScript? Script { get => fight.Script; private set => fight.Script = value; }

    public HomeGround? HomeGround { get => fight.HomeGround; set => fight.HomeGround = value; }

    public bool RemediesAllowed { get => fight.RemediesAllowed; set => fight.RemediesAllowed = value; }

    public bool IsHeroDown => HeroUnit is null || HeroUnit.IsDown;

    /// <summary>The player is asked for a command, and nothing moves until he gives one.</summary>
    public bool AwaitsCommand => ActingUnit is { IsHero: true, IsBusy: false, Ai.AutoPlay: false } && !IsConcluding && !HasEnded;

    /// <summary>Nobody on the field or on the way to it fights the hero, and nobody else is to come.</summary>
    public bool IsFieldClear => HeroUnit is not { } hero
        || (Script is not { HasMoreToCome: true }
            && Units.TrueForAll(unit => unit.IsAllyOf(hero))
            && Sides.TrueForAll(side => side == hero.Side || side.IsBeaten));

    public BattleArea? HeroArea => Areas.FirstOrDefault(area => area.IsHeroStart && !area.IsFull);

    /// <summary>Any area with room; among those between the others when <paramref name="links"/> is set.</summary>
    public BattleArea? RandomFreeArea(bool links = false) =>
        Random.Pick(Areas.Where(area => !area.IsFull && (!links || area.IsLink)).ToArray());

    public BattleArea? FirstFreeEntryArea() => Areas.FirstOrDefault(area => area.IsEntry && !area.IsFull);

    public BattleArea? FreeAreaWith(AreaService service) => Areas.FirstOrDefault(area => area.Service == service && !area.IsFull);

    /// <summary>The hero's part in this is over. A fallen hero has lost; whoever stands may be held back.</summary>
    public void EndBattle(WayOut way = WayOut.Done) => Ending.End(way);

    /// <summary>Everybody leaves; nothing that was waited for happens any more.</summary>
    internal void Clear()
    {
        foreach (var side in Sides)
            side.Clear();

        Sides.Clear();
        Tokens.Clear();
        Clock.Clear();
        ActingUnit = null;
        Script = null;
        Realm.Scene = null;
        Realm.Visitors.RefreshBanner();
    }

    public void LeaveOut(Action meanwhile) => Ending.LeaveOut(meanwhile);

    public void Halt() => Halted = true;

    /// <summary>Goes on after a halt, unless the script halts it again.</summary>
    public void Resume()
    {
        if (!Halted)
            return;

        ResumeAtOnce();
        Script?.OnResume();
    }

    /// <summary>The same, and nobody has anything to say to it.</summary>
    public void ResumeAtOnce() => Halted = false;

    /// <summary>A line for the battle's log.</summary>
    public void Log(string text) => Tell(new BattleEvent.Logged(text));

    internal void Tell(BattleEvent what)
    {
        if (Rehearsal is null)
            Happened?.Invoke(what);
    }

    /// <summary>What happens in the world while the hero is here. The script hears it first.</summary>
    private void Hear(Message message)
    {
        if (Sides.Count == 0 || HasEnded)
            return;

        Script?.OnMessage(message);
        if (message is TaskAdded)
            ScatterTaskItems();
        else if (message is HeroLevelled && HeroUnit is { } hero)
            ShowLevel(hero);
    }

    private void ShowLevel(BattleUnit hero)
    {
        Tell(new BattleEvent.EffectShown(hero, BattleEffect.Promoted));
        hero.ShowText(string.Format(BattleTexts.LevelReached, hero.Unit.Level), TextTone.Triumph);
    }

    private static Vector2 Corner(IEnumerable<Vector2> points, Func<float, float, float> pick) =>
        points.Aggregate((a, b) => new Vector2(pick(a.X, b.X), pick(a.Y, b.Y)));
}
