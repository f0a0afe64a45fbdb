using Mistvale.Roster;

namespace Mistvale.Battle;

/// <summary>One force: who waits to enter, in order, and who stands on the field.</summary>
public sealed class BattleSide(BattleController battle, IEnumerable<Unit> units, string sideTag)
{
    public BattleController Battle => battle;

    /// <summary>Units with the same tag are allies. A script may give one side the tag of another.</summary>
    public string SideTag { get; set; } = sideTag;

    public string? FactionName { get; set; }

    /// <summary>Waiting; the first enters next.</summary>
    public List<Unit> Reserve { get; } = [.. units];

    public List<BattleUnit> FieldUnits { get; } = [];

    /// <summary>Everyone fights for themselves, and the field limit does not count.</summary>
    public bool SeparateTags { get; set; }

    /// <summary>Enters between the areas.</summary>
    public bool UsesLinkAreas { get; set; }

    /// <summary>Starting size less the fallen.</summary>
    public int RemainingCount { get; set; }

    /// <summary>Living protectors of the hero.</summary>
    public int KeyUnitCount { get; set; }

    public bool IsBeaten => Reserve.Count == 0 && FieldUnits.Count == 0;

    public int UnitsLeft => Reserve.Count + FieldUnits.Count;

    public void CountKeyUnits() => throw new NotImplementedException();

    /// <summary>Brings the next of the reserve onto the field; no when nobody waits or the field is full.</summary>
    public bool DeployNext(bool animate, bool respectLimit, BattleArea? area = null) => throw new NotImplementedException();

    /// <summary>The same with a limit of its own; answers who came.</summary>
    public BattleUnit? DeployUpTo(bool animate, int limit, bool covered = false) => throw new NotImplementedException();

    /// <summary>One more fighter, who was not waiting, under a tag of its own.</summary>
    public BattleUnit PlaceExtraUnit(Unit unit, string? tagBase = null) => throw new NotImplementedException();

    /// <summary>Appends when the index is −1 or past the end.</summary>
    public void AddToReserve(Unit unit, int index = -1) => throw new NotImplementedException();

    /// <summary>Takes a unit off the field that has not fallen.</summary>
    public void Withdraw(BattleUnit unit) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();

    /// <summary>Marks the unit that all others fight.</summary>
    public void ChooseFocus() => throw new NotImplementedException();
}
