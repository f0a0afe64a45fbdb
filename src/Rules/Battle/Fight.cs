namespace Mistvale.Battle;

/// <summary>What is made anew for each fight, so that nothing of the last one can stay behind.</summary>
internal sealed class Fight(BattleController battle)
{
    public BattleField Field { get; } = new(battle);

    public Arrivals Arrivals { get; } = new(battle);

    public Turns Turns { get; } = new(battle);

    public Auto Auto { get; } = new(battle);

    public BattleScript.Ending Ending { get; } = new(battle);

    public Parting Parting { get; } = new(battle);

    public Scroll Scroll { get; } = new(battle);

    public PlaceVisit Visit { get; } = new(battle);

    public BattleClock Clock { get; } = new();

    public BlowLog Blows { get; } = new(battle);

    public BattleScript? Script { get; set; }

    public HomeGround? HomeGround { get; set; }

    public bool RemediesAllowed { get; set; } = true;
}
