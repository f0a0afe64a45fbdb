namespace Mistvale.Screens;

/// <summary>Rises when a scene can be seen whole. But nobody stands long before a picture that does not come.</summary>
/// <param name="longestWait">In seconds.</param>
internal sealed class Curtain(Func<bool> isWhole, float longestWait = 1)
{
    private float waited;

    public bool IsUp { get; private set; }

    /// <summary>Asked once a frame.</summary>
    /// <returns>Whether this is the moment.</returns>
    public bool Rises(float seconds)
    {
        if (IsUp)
            return false;

        waited += seconds;
        return IsUp = isWhole() || waited >= longestWait;
    }
}
