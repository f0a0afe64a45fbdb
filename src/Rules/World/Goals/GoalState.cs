/*
 * Tracks a goal from open, through reached, to paid out.
 */
namespace Mistvale.World;

public enum GoalState
{
    /// <summary>
    /// Stays zero, because GoalBoard gives goals without a stored state the default.
    /// </summary>
    Open = 0,
    Done = 1,
    Claimed = 2,
}
