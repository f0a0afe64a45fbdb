namespace Mistvale.Story;

/// <summary>Something to do at a stop, and how much of it there is.</summary>
public sealed record RoadOption(RoadEvent Event, int Count = 1)
{
    public string Label => string.Format(Event.Label, Count);
}
