using Mistvale.Texts;

namespace Mistvale.Journey;

/// <summary>Something to do at a stop, and how much of it there is.</summary>
public sealed record RoadOption(RoadEvent Event, int Count = 1)
{
    /// <summary>Several are counted; one alone needs no number.</summary>
    public string Label => Count == 1 ? Event.Label : string.Format(RoadTexts.Several, Event.Label, Count);
}
