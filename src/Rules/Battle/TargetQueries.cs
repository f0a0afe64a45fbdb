namespace Mistvale.Battle;

/// <summary>Who is whom on the field: opponents, the weakest, the nearest. The fallen are nobody's target.</summary>
public sealed class TargetQueries(BattleController battle)
{
    /// <summary>The tally of a unit that may not be struck again in the running chain.</summary>
    public const int Spent = 9899;

    private IEnumerable<BattleUnit> Standing => battle.Units.Where(unit => !unit.IsDown);

    /// <summary>A random opponent; the tally of hits keeps a chain from striking one unit too often.</summary>
    public BattleUnit? PickTarget(BattleUnit attacker, int hitsPerTarget = 0)
    {
        var candidates = Standing.Where(unit => !unit.IsAllyOf(attacker) && IsOpen(unit, hitsPerTarget)).ToArray();
        return Pick(candidates, hitsPerTarget, candidates.Length == 1 ? candidates[0] : null);
    }

    /// <summary>The next target of a chain that has just left this one: any other foe, or the attacker himself.</summary>
    public BattleUnit? PickNextOrSelf(BattleUnit target, BattleUnit attacker, int hitsPerTarget)
    {
        var others = Standing.Where(unit => unit != target && !unit.IsAllyOf(attacker) && IsOpen(unit, hitsPerTarget)).ToList();
        var last = others.Count == 1 ? others[0] : null;
        if (target != attacker)
            others.Add(attacker);

        return Pick(others, hitsPerTarget, last, attacker);
    }

    public BattleUnit? PickAnyOther(BattleUnit unit) => battle.Random.Pick(Standing.Where(other => other != unit).ToArray());

    public int CountOpponents(BattleUnit unit) => battle.Units.Count(other => !other.IsAllyOf(unit));

    public BattleUnit? HealthiestUnit() => Standing.MaxBy(unit => unit.Hp);

    public BattleUnit? WeakestUnit() => Standing.MinBy(unit => unit.Hp);

    public BattleUnit? WeakestOfTag(string sideTag) => Standing.Where(unit => unit.SideTag == sideTag).MinBy(unit => unit.Hp);

    /// <summary>All others, nearest first.</summary>
    public IReadOnlyList<BattleUnit> OthersByDistance(BattleUnit unit) =>
        [.. battle.Units.Where(other => other != unit).OrderBy(other => other.DistanceTo(unit))];

    private static bool IsOpen(BattleUnit unit, int hitsPerTarget) => hitsPerTarget < 1 || unit.HitTally < hitsPerTarget;

    /// <summary>Counts the pick. A last target is left in peace once it had its share.</summary>
    private BattleUnit? Pick(IReadOnlyList<BattleUnit> candidates, int hitsPerTarget, BattleUnit? last, BattleUnit? uncounted = null)
    {
        if (hitsPerTarget > 0 && last is not null)
        {
            last.HitTally = last.HitTally < hitsPerTarget - 1 ? last.HitTally + 1 : Spent;
            return last;
        }

        var pick = battle.Random.Pick(candidates);
        if (hitsPerTarget > 0 && pick is not null && pick != uncounted)
            pick.HitTally++;

        return pick;
    }
}
