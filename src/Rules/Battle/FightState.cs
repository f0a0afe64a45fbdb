namespace Mistvale.Battle;

/// <summary>All that lives for one battle. Each begins with its own, so nothing of the last one can stay behind.</summary>
internal sealed class FightState(BattleController battle)
{
    public BattleClock Clock { get; } = new();

    public BlowLog Blows { get; } = new(battle);

    public Ending Ending { get; } = new(battle);

    public List<BattleUnit> Units { get; } = [];

    public List<BattleSide> Sides { get; } = [];

    /// <summary>Bystanders on the field.</summary>
    public List<UnitToken> Tokens { get; } = [];

    public IReadOnlyList<BattleArea> Areas { get; set; } = [];

    public float FieldDiagonal { get; set; }

    public BattleScript? Script { get; set; }

    public BattleSide HeroSide { get; set; } = null!;

    public BattleUnit? HeroUnit { get; set; }

    public BattleUnit? ActingUnit { get; set; }

    public HomeGround? HomeGround { get; set; }

    public int Round { get; set; } = 1;

    public int NextTag { get; set; }

    /// <summary>How many are on their way in.</summary>
    public int Arriving { get; set; }

    public int StepsToTurn { get; set; }

    public bool Halted { get; set; } = true;

    public bool IsRoundPending { get; set; } = true;

    public bool RemediesAllowed { get; set; } = true;

    public bool HasHeroEntered { get; set; }

    /// <summary>The hero was left to himself.</summary>
    public bool IsLeftAlone { get; set; }

    /// <summary>Once a fight he hands his turn back.</summary>
    public bool HasCalled { get; set; }

    /// <summary>Once a fight he says that only a jar is left.</summary>
    public bool HasFoundJar { get; set; }

    /// <summary>Factions of which a side was wiped out.</summary>
    public HashSet<string> BeatenFactions { get; } = [];

    /// <summary>Rounds of this visit that passed before anybody stood against the hero.</summary>
    public int QuietRounds { get; set; }

    /// <summary>The round in which somebody fell last, or the fight began.</summary>
    public int LastFall { get; set; }
}
