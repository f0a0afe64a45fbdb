namespace Mistvale.Engine;

/// <summary>What is to be heard, and how.</summary>
/// <param name="Id">The piece's file, without its ending.</param>
/// <param name="Rest">Seconds of quiet before the same piece is heard again; none for one that goes on and on.</param>
/// <param name="StartsAnywhere">Begins at another section each time, since first bars wear out first.</param>
public sealed record Tune(string Id, float Rest = 0, bool StartsAnywhere = false)
{
    /// <summary>Played at once and a single time.</summary>
    public bool IsFanfare { get; init; }
}
