using Mistvale.Items;

namespace Mistvale.Battle;

/// <summary>One area of the field: where units stand, whom they can reach, what the ground does for them.</summary>
public sealed class BattleArea
{
    public required string Id { get; init; }

    public List<StandingSpot> Spots { get; } = [];

    public List<BattleArea> Neighbours { get; } = [];

    /// <summary>Lies between others: who holds it decides who may pass.</summary>
    public bool IsLink { get; init; }

    public bool IsHeroStart { get; init; }

    /// <summary>Waiting to be found, the last one first.</summary>
    public List<Item> HiddenItems { get; } = [];

    /// <summary>Ids of things that running tasks look for here.</summary>
    public List<string> TaskItemNames { get; } = [];

    public IEnumerable<BattleUnit> Units => Spots.Where(spot => spot.Unit is not null).Select(spot => spot.Unit!);

    public bool IsFull => Spots.TrueForAll(spot => !spot.IsFree);

    public StandingSpot? SpotOf(BattleUnit unit) => Spots.Find(spot => spot.Unit == unit);

    /// <summary>The free spot nearest to a unit, or any free one.</summary>
    public StandingSpot? FindFreeSpot(BattleUnit? near = null) => throw new NotImplementedException();

    /// <summary>Puts a unit here at once.</summary>
    public void Place(BattleUnit unit, StandingSpot? spot = null) => throw new NotImplementedException();

    public void Remove(BattleUnit unit) => throw new NotImplementedException();
}
