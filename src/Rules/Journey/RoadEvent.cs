namespace Mistvale.Journey;

/// <summary>What can happen on a day on the road.</summary>
public abstract class RoadEvent(string label)
{
    /// <summary>What the player reads before he picks it.</summary>
    public string Label => label;

    /// <summary>Some things can't happen today.</summary>
    public virtual bool CanHappen(Encounter at) => true;

    public abstract void Run(Encounter at, int count);
}
