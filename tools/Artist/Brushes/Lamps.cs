namespace Mistvale.Artist;

/// <summary>What a picture shows of its lamps. The game lays those of a place over it from dusk to dawn, so they are a picture of their own.</summary>
internal enum Lamps
{
    /// <summary>They burn, and belong to the picture.</summary>
    Lit,

    /// <summary>It is day.</summary>
    Out,

    /// <summary>Everything else is black, and hides those that stand behind it.</summary>
    Alone,
}
