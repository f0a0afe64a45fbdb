namespace Mistvale.Artist;

/// <summary>How the hair is worn. All of it is combed towards the crown, where the knot sits.</summary>
internal enum Hair
{
    Bald,
    Knot,
    Crowned,
    Loose,
    Wild,
    Band,
    Tail,
    Cropped,
    Bun,
    Loops,
    HalfUp,
    Braid,
    HighTail,
    TwinKnots,
    Bob,
    CrownBraid,
}
