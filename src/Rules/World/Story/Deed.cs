namespace Mistvale.World;

/// <summary>Something that the hero does once, and that a task may be waiting for.</summary>
public enum Deed
{
    /// <summary>Learned a skill in the hall of the own faction.</summary>
    Learned,

    /// <summary>Gained something in the training yard.</summary>
    Trained,

    /// <summary>Won a bout against a fellow member of at least the same rank.</summary>
    WonBout,

    /// <summary>Rose in rank.</summary>
    Promoted,

    /// <summary>Took a place for the own faction.</summary>
    ClaimedPlace,

    /// <summary>Drove out whoever held a place.</summary>
    FreedPlace,

    /// <summary>Came to a place.</summary>
    Arrived,

    /// <summary>Beat the guest of another faction at its seat.</summary>
    BeatGuest,

    /// <summary>Made food or a remedy.</summary>
    Cooked,

    /// <summary>Made anything else.</summary>
    Crafted,
}
