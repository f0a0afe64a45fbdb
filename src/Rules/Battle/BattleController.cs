using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Runs one battle after the other, and the walk through a place when nobody fights. It begins them, takes their steps
/// and tells what happens; it knows no screen. What goes on in between is decided by its parts, which each fight has anew.
/// </summary>
public sealed partial class BattleController
{
    private Fight fight;

    public BattleController(Realm realm)
    {
        Realm = realm;
        Hits = new HitResolver(this);
        Targets = new TargetQueries(this);
        fight = new Fight(this);
        realm.Messages.Subscribe<Message>(Hear);
    }

    /// <summary>Everything that a watcher will want to see, in its order.</summary>
    public event Action<BattleEvent>? Happened;

    public Realm Realm { get; }

    public BattleData Data { get; private set; } = null!;

    /// <summary>The rules of this battle; none when it is over.</summary>
    public BattleScript? Script => fight.Script;

    /// <summary>Who stands where, and on which side.</summary>
    public BattleField Field => fight.Field;

    /// <summary>Who may come in now.</summary>
    public Arrivals Arrivals => fight.Arrivals;

    /// <summary>Who is next.</summary>
    public Turns Turns => fight.Turns;

    /// <summary>Whether the hero fights by himself.</summary>
    public Auto Auto => fight.Auto;

    /// <summary>Whether it is decided, and what follows.</summary>
    public Ending Ending => fight.Ending;

    /// <summary>The place while nobody fights there.</summary>
    public PlaceVisit Visit => fight.Visit;

    public BattleClock Clock => fight.Clock;

    /// <summary>What a blow does.</summary>
    public HitResolver Hits { get; }

    public TargetQueries Targets { get; }

    /// <summary>What just happened.</summary>
    public BlowLog Blows => Rehearsal?.Blows ?? fight.Blows;

    public RandomSource Random => Rehearsal?.Dice ?? Realm.Random;

    /// <summary>While somebody only thinks of a blow.</summary>
    internal Rehearsal? Rehearsal { get; set; }

    /// <summary>How much of the pause between two turns is kept. A watcher in a hurry wants less; nobody fights differently for it.</summary>
    public float Breath { get; set; } = 1;

    // What everybody asks for all the time.

    /// <summary>Everyone on the field, in order of entry. The fallen stay until the turn is over.</summary>
    public List<BattleUnit> Units => Field.Units;

    /// <summary>The crowd, then the hero's side, then all others.</summary>
    public List<BattleSide> Sides => Field.Sides;

    public BattleSide CrowdSide => Sides[0];

    /// <summary>Kept while the hero is off the field.</summary>
    public BattleSide HeroSide => Field.HeroSide;

    /// <summary>None until he has entered.</summary>
    public BattleUnit? HeroUnit => Field.HeroUnit;

    public IReadOnlyList<BattleArea> Areas => Field.Areas;

    public bool IsFieldClear => Field.IsClear;

    public BattleUnit? ActingUnit => Turns.Acting;

    public int Round { get => Turns.Round; internal set => Turns.Round = value; }

    public int RoundOfFight => Turns.RoundOfFight;

    public bool IsFightOpen => Ending.IsFightOpen;

    public bool IsWon => Ending.IsWon;

    /// <summary>A fight has just been decided. Nobody moves until all has been said about it.</summary>
    public bool IsConcluding => Ending.IsConcluding;

    public bool HasEnded => Ending.HasEnded;

    /// <summary>Whose ground this is, if it fights for somebody.</summary>
    public HomeGround? HomeGround { get => fight.HomeGround; set => fight.HomeGround = value; }

    public bool RemediesAllowed { get => fight.RemediesAllowed; set => fight.RemediesAllowed = value; }

    /// <summary>Empty on the road.</summary>
    public string PlaceName => Realm.Map.FindPlace(Data.PlaceId)?.Name ?? "";

    /// <summary>Whom the player leads here, also before he has entered.</summary>
    public Unit Hero => HeroUnit?.Unit ?? Data.Teams.SelectMany(team => team).FirstOrDefault(unit => unit.IsHero) ?? Realm.Hero;

    public bool IsHeroDown => HeroUnit is null || HeroUnit.IsDown;

    /// <summary>No turn begins.</summary>
    public bool Halted => Turns.IsHalted;

    /// <summary>The player is asked for a command, and nothing moves until he gives one.</summary>
    public bool AwaitsCommand => ActingUnit is { IsHero: true, IsBusy: false, Ai.AutoPlay: false } && !IsConcluding && !HasEnded;

    /// <summary>One fixed step of 0.02 seconds.</summary>
    public void Step()
    {
        if (HasEnded)
            return;

        // What was begun to be told in this very step is still being read.
        var wasTold = Ending.IsTold;
        Clock.Step();
        ActingUnit?.Step();
        if (IsConcluding && wasTold)
            Ending.GoOnWhenTold();
        else if (!IsConcluding && !Halted && !HasEnded)
            Turns.Step();
    }

    public void Halt() => Turns.IsHalted = true;

    /// <summary>Goes on after a halt, unless the script halts it again.</summary>
    public void Resume()
    {
        if (!Halted)
            return;

        ResumeAtOnce();
        Script?.OnResume();
    }

    /// <summary>The same, and nobody has anything to say to it.</summary>
    public void ResumeAtOnce() => Turns.IsHalted = false;

    /// <summary>The hero's part in this is over. A fallen hero has lost; whoever stands may be held back.</summary>
    public void EndBattle(WayOut way = WayOut.Done) => Ending.End(way);

    /// <summary>Lets the hero fight alone, or takes over again.</summary>
    public void SetAuto(bool on) => Auto.Set(on);

    /// <summary>A line for the battle's log.</summary>
    public void Log(string text) => Tell(new BattleEvent.Logged(text));

    internal void Tell(BattleEvent what)
    {
        if (Rehearsal is null)
            Happened?.Invoke(what);
    }

    /// <summary>
    /// Is anybody left to fight? When nobody is, the hero's allies rest and he walks the place freely. In the moment of a
    /// victory they still stand beside him.
    /// </summary>
    internal void CheckFieldClear()
    {
        if (HeroUnit is not null && Ending.BeginToCount())
        {
            Turns.CountFromHere();
            Auto.BeginFight();
            HeroUnit.Unit.FactionTrait?.Refill();
        }

        if (HeroUnit is { IsDown: false } hero && IsFieldClear && !Ending.HasAnybodyFallen && !IsConcluding && Script is not { KeepsAllies: true })
        {
            hero.Side.RecallAllies(hero);
            Auto.Rest(hero);
            foreach (var token in Visit.Tokens)
                token.StepAside();
        }

        Tell(new BattleEvent.SidesChanged());
    }

    /// <summary>Everybody leaves; nothing that was waited for happens any more.</summary>
    internal void Clear()
    {
        Field.Clear();
        Visit.Tokens.Clear();
        Clock.Clear();
        Turns.Clear();
        fight.Script = null;
        Realm.Scene = null;
        Realm.Visitors.RefreshBanner();
    }

    /// <summary>What happens in the world while the hero is here. The script hears it first.</summary>
    private void Hear(Message message)
    {
        if (Sides.Count == 0 || HasEnded)
            return;

        Script?.OnMessage(message);
        if (message is TaskAdded)
            new AreaSearch(this).ScatterTaskItems();
        else if (message is HeroLevelled && HeroUnit is { } hero)
            ShowLevel(hero);
    }

    private void ShowLevel(BattleUnit hero)
    {
        Tell(new BattleEvent.EffectShown(hero, BattleEffect.Promoted));
        hero.ShowText(string.Format(BattleTexts.LevelReached, hero.Unit.Level), TextTone.Triumph);
    }
}
