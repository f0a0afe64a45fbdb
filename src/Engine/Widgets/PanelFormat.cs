namespace Mistvale.Engine;

/// <summary>The sizes of paper that there are.</summary>
public enum PanelFormat
{
    /// <summary>A note in the middle, above whatever is open: for questions and short lists. As high as its content.</summary>
    Note,

    /// <summary>Stands at the right and leaves the left half of the scene free.</summary>
    Page,

    /// <summary>Has the screen to itself: the bars at its edges make way.</summary>
    Spread,
}
