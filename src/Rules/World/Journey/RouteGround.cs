namespace Mistvale.World;

/// <summary>What kind of country a stop lies in, and so what can happen there.</summary>
public enum RouteGround
{
    Open,
    Ice,
    Wood,
    Marsh,
    Mountain,
}
