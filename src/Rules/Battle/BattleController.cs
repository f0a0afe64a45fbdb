using Mistvale.Core;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>Runs one battle, and the walk through a place when nobody fights. It knows no screen: it tells what happens.</summary>
public sealed partial class BattleController(Realm realm)
{
    /// <summary>Everything that a watcher will want to see, in its order.</summary>
    public event Action<BattleEvent>? Happened;

    public Realm Realm => realm;

    public RandomSource Random => realm.Random;

    public BattleData Data { get; private set; } = null!;

    public BattleClock Clock { get; } = new();

    public HitResolver Hits => throw new NotImplementedException();

    public TargetQueries Targets => throw new NotImplementedException();

    /// <summary>Everyone on the field, in order of entry. The fallen stay until the turn is over.</summary>
    public List<BattleUnit> Units { get; } = [];

    /// <summary>The crowd, then the hero's side, then all others.</summary>
    public List<BattleSide> Sides { get; } = [];

    public BattleSide CrowdSide => Sides[0];

    /// <summary>Kept while the hero is off the field.</summary>
    public BattleSide HeroSide { get; private set; } = null!;

    public BattleUnit? HeroUnit { get; private set; }

    public BattleUnit? ActingUnit { get; private set; }

    public List<BattleArea> Areas { get; } = [];

    public List<UnitToken> Tokens { get; } = [];

    public int Round { get; private set; } = 1;

    /// <summary>No step runs.</summary>
    public bool Halted { get; private set; } = true;

    public bool HasEnded { get; private set; }

    public BattleScript? Script { get; private set; }

    public BattleMode? Mode { get; private set; }

    public HomeGround? HomeGround { get; set; }

    public bool RemediesAllowed { get; set; } = true;

    public bool IsHeroDown => HeroUnit is null || HeroUnit.IsDown;

    /// <summary>Sets the battle up; it begins at once, or when its script lets it.</summary>
    public void Start(BattleData data) => throw new NotImplementedException();

    /// <summary>One fixed step.</summary>
    public void Step() => throw new NotImplementedException();

    public void Halt() => Halted = true;

    /// <summary>Goes on after a halt; the mode may be asked, and may halt again.</summary>
    public void Resume(bool askMode = true) => throw new NotImplementedException();

    public void EndBattle(bool lost, bool goHome) => throw new NotImplementedException();

    public BattleArea? FreeAreaNamed(string id) => Areas.Find(area => area.Id == id && !area.IsFull);

    internal void Tell(BattleEvent what) => Happened?.Invoke(what);
}
