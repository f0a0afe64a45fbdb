namespace Mistvale.World;

/// <summary>How a timed siege of a seat stands.</summary>
public enum SiegeState
{
    None = 0,
    Running = 1,
    Lost = 2,
}
