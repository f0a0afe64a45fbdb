using Mistvale.Core;
using Mistvale.Roster;
using Mistvale.Texts;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>
/// Runs one battle after the other, and the walk through a place when nobody fights. It begins them, takes their steps
/// and tells what happens; it knows no screen. What goes on in between is decided by its parts, which each fight has anew.
/// </summary>
public sealed class BattleController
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

    /// <summary>Who stands where, on which side, and who falls.</summary>
    public BattleField Field => fight.Field;

    /// <summary>Who may come in now.</summary>
    public Arrivals Arrivals => fight.Arrivals;

    /// <summary>Who is next.</summary>
    public Turns Turns => fight.Turns;

    /// <summary>Whether the hero fights by himself.</summary>
    public Auto Auto => fight.Auto;

    /// <summary>Whether it is decided, and what follows.</summary>
    public BattleScript.Ending Ending => fight.Ending;

    /// <summary>Whether the hero goes home as soon as he has what he came for.</summary>
    public Parting Parting => fight.Parting;

    /// <summary>What there will be to read at the end.</summary>
    public Scroll Scroll => fight.Scroll;

    /// <summary>The place while nobody fights there.</summary>
    public PlaceVisit Visit => fight.Visit;

    /// <summary>What a blow does.</summary>
    public HitResolver Hits { get; }

    public TargetQueries Targets { get; }

    /// <summary>What just happened.</summary>
    public BlowLog Blows => Rehearsal?.Blows ?? fight.Blows;

    public BattleClock Clock => fight.Clock;

    public RandomSource Random => Rehearsal?.Dice ?? Realm.Random;

    // What everybody asks for all the time; each is told where it is kept.
    public List<BattleUnit> Units => Field.Units;

    public List<BattleSide> Sides => Field.Sides;

    public BattleSide CrowdSide => Sides[0];

    public BattleSide HeroSide => Field.HeroSide;

    public BattleUnit? HeroUnit => Field.HeroUnit;

    public IReadOnlyList<BattleArea> Areas => Field.Areas;

    public bool IsFieldClear => Field.IsClear;

    public BattleUnit? ActingUnit => Turns.Acting;

    public int Round { get => Turns.Round; internal set => Turns.Round = value; }

    public int RoundOfFight => Turns.RoundOfFight;

    public bool Halted => Turns.IsHalted;

    public bool IsFightOpen => Ending.IsFightOpen;

    public bool IsWon => Ending.IsWon;

    public bool IsConcluding => Ending.IsConcluding;

    public bool HasEnded => Ending.HasEnded;

    public bool IsHeroDown => HeroUnit is null || HeroUnit.IsDown;

    /// <summary>Whom the player leads here, also before he has entered.</summary>
    public Unit Hero => HeroUnit?.Unit ?? Data.Teams.SelectMany(team => team).FirstOrDefault(unit => unit.IsHero) ?? Realm.Hero;

    /// <summary>The player is asked for a command, and nothing moves until he gives one.</summary>
    public bool AwaitsCommand => ActingUnit is { IsHero: true, IsBusy: false, Ai.AutoPlay: false } && !IsConcluding && !HasEnded;

    /// <summary>Empty on the road.</summary>
    public string PlaceName => Realm.Map.FindPlace(Data.PlaceId)?.Name ?? "";

    /// <summary>The ground itself fights for whoever is at home here. Set by scripts.</summary>
    public HomeGround? HomeGround { get => fight.HomeGround; set => fight.HomeGround = value; }

    /// <summary>Set by scripts.</summary>
    public bool RemediesAllowed { get => fight.RemediesAllowed; set => fight.RemediesAllowed = value; }

    /// <summary>How much of the pause between two turns is kept. A watcher in a hurry wants less; nobody fights differently for it.</summary>
    public float Breath { get; set; } = 1;

    /// <summary>While somebody only thinks of a blow.</summary>
    internal Rehearsal? Rehearsal { get; set; }

    /// <summary>Sets the battle up under the rules of its kind; it begins at once, or when they let it.</summary>
    public void Start(BattleData data) => Start(data, BattleRules.ScriptFor);

    /// <summary>The same under a script of the caller's choice.</summary>
    public void Start(BattleData data, Func<BattleController, BattleScript> rules)
    {
        Ending.BreakOff();
        fight = new Fight(this);
        Data = data;
        Arrive();
        Field.LayOut();
        new AreaSearch(this).HideThings();

        var script = fight.Script = rules(this);
        script.OnSetUp(data);
        if (script.IsVisit)
            new Bystanders(this).TakeTheirPlaces();

        Field.FormSides(data.Teams, data.Crowd);
        if (script.OnStart(data))
            return;

        if (script.IsVisit)
            Visit.Begin();
        else
            Resume();
    }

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

    /// <summary>Lets the hero fight alone, or takes over again.</summary>
    public void SetAuto(bool on) => Auto.Set(on);

    /// <summary>The hero's part in this is over. A fallen hero has lost; whoever stands may be held back.</summary>
    public void EndBattle(WayOut way = WayOut.Done) => Ending.End(way);

    /// <summary>A line for the battle's log.</summary>
    public void Log(string text) => Tell(new BattleEvent.Logged(text));

    internal void Tell(BattleEvent what)
    {
        if (Rehearsal is null)
            Happened?.Invoke(what);
    }

    /// <summary>
    /// Somebody came or went: is anybody left to fight? When nobody is, the hero's allies rest and he walks the place
    /// freely. In the moment of a victory they still stand beside him.
    /// </summary>
    internal void CheckFieldClear()
    {
        if (HeroUnit is not null && IsFightOpen && !Scroll.IsBegun)
        {
            Scroll.Begin();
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

    /// <summary>Somebody thinks of a fight that there isn't. What runs knows nothing of it, and the hero is as he was.</summary>
    internal T OnAnEmptyField<T>(Func<T> think)
    {
        var (running, dice, hero) = (fight, Realm.Random.State, Realm.Hero);
        var (health, charges, stored) = (hero.Hp, hero.FactionTrait?.ChargesLeft ?? 0, hero.FactionTrait?.Accumulated ?? 0);
        fight = new Fight(this);
        try
        {
            return think();
        }
        finally
        {
            fight = running;
            Realm.Random.State = dice;
            hero.Hp = health;
            if (hero.FactionTrait is { } trait)
                (trait.ChargesLeft, trait.Accumulated) = (charges, stored);
        }
    }

    /// <summary>The hero is in here now, and so is whoever was still being asked something outside.</summary>
    private void Arrive()
    {
        Realm.Scene = new PlaceScene(this);
        Realm.Visitors.Current?.IsAtTheDoor = false;
        if (Realm.Progress.Map.PaidDoor != Data.PlaceId)
            Realm.Progress.Map.PaidDoor = null;

        // The line that counts down is another one indoors.
        Realm.Visitors.RefreshBanner();
        Realm.Events.Report(Deed.Arrived, Data.PlaceId);

        // Ground that his hall holds in peace needs no more claiming.
        if (Data.State.IsHeldInPeaceBy(Realm.Hero.Faction))
            Realm.Events.Report(Deed.ClaimedPlace, Data.PlaceId);

        foreach (var force in Realm.Events.RequiredForces(Data.PlaceId).ToArray())
            Data.AddTeam(force);
    }

    /// <summary>What happens in the world while the hero is here. The script hears it first.</summary>
    private void Hear(Message message)
    {
        if (Sides.Count == 0 || HasEnded)
            return;

        Script?.OnMessage(message);
        if (message is TaskAdded)
            new AreaSearch(this).ScatterTaskItems();
        else if (message is HeroLevelled risen && HeroUnit is { } hero)
            Tell(new BattleEvent.HeroRose(hero, risen.Levels));
    }
}
