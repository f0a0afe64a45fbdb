using Mistvale.Items;
using Mistvale.Roster;
using Mistvale.World;

namespace Mistvale.Battle;

/// <summary>How a contest is fought: who stands with whom, who enters when, and when it is decided.</summary>
internal abstract class ContestForm(BattleController battle)
{
    public abstract GoalKind Goal { get; }

    public abstract string Rules { get; }

    public abstract string Victory { get; }

    public virtual bool EachFactionForItself => false;

    /// <summary>Nobody is left whom the hero has not outlasted.</summary>
    public virtual bool IsDecided => Battle.Sides.TrueForAll(side => side == Battle.HeroSide || side == Battle.CrowdSide || side.IsBeaten);

    protected BattleController Battle => battle;

    public virtual void Enter(BattleData data, List<List<Unit>> teams) => teams.ForEach(data.AddTeam);

    /// <summary>What people bring waits outside.</summary>
    public virtual bool KeepsGearOutside => false;

    public virtual List<Item>? GearFor(Unit unit) => null;

    /// <summary>The sides stand.</summary>
    public virtual void Begin()
    {
    }

    public abstract void Deploy();

    public virtual void OnUnitPlaced(BattleUnit unit)
    {
    }

    public virtual void OnRoundStart()
    {
    }

    public virtual void OnUnitFallen(BattleUnit unit)
    {
    }
}
