namespace Mistvale.World;

/// <summary>The nine kinds of ground inside a place.</summary>
public enum Terrain
{
    Wall = 1,
    OpenGround = 2,
    Rocks = 3,
    Ledge = 4,
    Thicket = 5,
    Spring = 6,
    Fog = 7,
    Water = 8,
    Rooftop = 9,
}
