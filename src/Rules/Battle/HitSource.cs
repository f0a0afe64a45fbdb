namespace Mistvale.Battle;

public enum HitSource
{
    Close = 0,
    Ranged = 1,

    /// <summary>A blow thrown back. It is never thrown back again.</summary>
    Counter = 2,

    /// <summary>Side blows, and what skills and ailments do. Nobody dodges them.</summary>
    Splash = 3,
}
