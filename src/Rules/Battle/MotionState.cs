namespace Mistvale.Battle;

/// <summary>Where a unit is in its own attack.</summary>
public enum MotionState
{
    Idle = 0,
    Approach = 1,
    BounceOff = 2,
    Return = 3,
}
