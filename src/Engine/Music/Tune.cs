namespace Mistvale.Engine;

/// <summary>What is to be heard, and how.</summary>
/// <param name="Id">The piece's file, without its ending.</param>
/// <param name="Rest">Seconds of quiet after each round of the piece: none for one that goes on and on.</param>
/// <param name="StartsAnywhere">Begins at another section each time, since first bars wear out first.</param>
public sealed record Tune(string Id, float Rest = 0, bool StartsAnywhere = false)
{
    /// <summary>Played once, and then it is quiet.</summary>
    public static Tune Once(string id) => new(id, float.PositiveInfinity);
}
