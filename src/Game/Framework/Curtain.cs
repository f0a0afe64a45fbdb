namespace Mistvale.Screens;

/// <summary>
/// Rises when a scene can be seen whole. Nobody is shown one without its ground, unless that never comes; and for the rest
/// nobody waits long.
/// </summary>
/// <param name="hasGround">Whether it can be seen where one is.</param>
/// <param name="isWhole">Whether all that belongs on the ground is there.</param>
internal sealed class Curtain(Func<bool> hasGround, Func<bool>? isWhole = null)
{
    private const float LongestForGround = 10;
    private const float LongestForTheRest = 1;

    private float waited;
    private float waitedOnGround;

    public bool IsUp { get; private set; }

    /// <summary>Asked once a frame.</summary>
    /// <returns>Whether this is the moment.</returns>
    public bool Rises(float seconds)
    {
        if (IsUp)
            return false;

        waited += seconds;
        if (!hasGround())
            return IsUp = waited >= LongestForGround;

        waitedOnGround += seconds;
        return IsUp = isWhole is null || isWhole() || waitedOnGround >= LongestForTheRest;
    }
}
