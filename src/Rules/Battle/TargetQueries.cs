namespace Mistvale.Battle;

/// <summary>Who is whom on the field: opponents, the weakest, the nearest.</summary>
public sealed class TargetQueries(BattleController battle)
{
    /// <summary>The tally of a unit that may not be struck again in the running chain.</summary>
    public const int Spent = 9899;

    public BattleController Battle => battle;

    /// <summary>A random opponent; the tally of hits keeps a chain from striking one unit too often.</summary>
    public BattleUnit? PickTarget(BattleUnit attacker, int hitsPerTarget = 0, bool withinReach = false) => throw new NotImplementedException();

    /// <summary>The next target of a chain: not on the reference's side, the reference itself when allowed.</summary>
    public BattleUnit? PickTargetFor(BattleUnit attacker, BattleUnit reference, int hitsPerTarget, bool includeReference) => throw new NotImplementedException();

    public BattleUnit? PickAnyOther(BattleUnit unit) => throw new NotImplementedException();

    public int CountOpponents(BattleUnit unit) => throw new NotImplementedException();

    public BattleUnit? HealthiestUnit() => throw new NotImplementedException();

    public BattleUnit? WeakestUnit() => throw new NotImplementedException();

    public BattleUnit? WeakestOfTag(string sideTag) => throw new NotImplementedException();

    /// <summary>All others, nearest first.</summary>
    public IReadOnlyList<BattleUnit> OthersByDistance(BattleUnit unit) => throw new NotImplementedException();
}
