namespace Mistvale.Battle;

/// <summary>What is done to the unit, and where it can go to do it.</summary>
public sealed partial class BattleUnit
{
    /// <summary>Takes a hit through all that softens it; answers the damage.</summary>
    public int TakeHit(
        BattleUnit? attacker,
        int amount,
        HitMode mode = HitMode.Normal,
        HitSource source = HitSource.Close,
        FieldSkill? skill = null,
        bool critical = false,
        bool unblockable = false,
        string? cause = null) =>
        Battle.Hits.Resolve(new Hit(this, attacker, mode, source, skill) { IsCritical = critical, IsUnblockable = unblockable, Cause = cause }, amount);

    /// <summary>The one road of wounds and healing: negative wounds, positive heals.</summary>
    public void ChangeHp(int amount, BattleUnit? source = null, FieldSkill? skill = null, string? cause = null) =>
        Battle.Hits.ChangeHp(new Hit(this, source, HitMode.Normal, HitSource.Splash, skill) { Cause = cause }, amount);

    /// <summary>Whether a hit finds the unit; <paramref name="bonus"/> is added to its evasion.</summary>
    public bool RollHit(Hit hit, int bonus = 0) => Battle.Hits.RollHit(hit, bonus);

    /// <summary>Whom it can strike close: its neighbours first, then those beside it.</summary>
    public IReadOnlyList<BattleUnit> UnitsInNeighbourAreas =>
        Area is null ? [] : [.. Area.Neighbours.Append(Area).SelectMany(area => area.Units)];

    /// <summary>Areas with room that one leap leads to. Nobody passes an area that a foe fills.</summary>
    public IReadOnlyList<BattleArea> ReachableAreas
    {
        get
        {
            var reachable = new List<BattleArea>();
            foreach (var next in Area?.Neighbours ?? [])
            {
                if (!next.IsFull)
                    reachable.Add(next);
                if (next.IsLink && (!next.IsFull || next.Units.All(IsAllyOf)))
                    reachable.AddRange(next.Neighbours.Where(beyond => beyond != Area && !beyond.IsFull));
            }

            return reachable;
        }
    }
}
